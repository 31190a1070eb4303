import { Component, type ReactNode } from 'react';
import { signaler } from '../core/signaler';

interface BarriereProps {
  readonly children: ReactNode;
  /** Shown in place of the children once their drawing has failed, until it is told to try them again. */
  readonly repli: (reessayer: () => void) => ReactNode;
}

/** Holds an error inside one screen. React takes only a class for this. */
export class Barriere extends Component<BarriereProps, { readonly tombee: boolean }> {
  override readonly state = { tombee: false };

  static getDerivedStateFromError() {
    return { tombee: true };
  }

  override componentDidCatch(erreur: unknown): void {
    signaler(erreur);
  }

  override render(): ReactNode {
    return this.state.tombee ? this.props.repli(this.reessayer) : this.props.children;
  }

  private readonly reessayer = () => this.setState({ tombee: false });
}
