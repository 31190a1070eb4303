/** Whether a photo can be cropped as it is taken or picked. */
export const PEUT_RECADRER: boolean = true;
