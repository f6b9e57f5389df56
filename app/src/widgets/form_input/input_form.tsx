import type { ReactNode } from 'react';

type InputFormProps = { onSubmit: () => void; className?: string; children: ReactNode };

/** Inputs of one form: Enter in the last one does what the page's button does. */
export const InputForm = ({ onSubmit, className, children }: InputFormProps) => (
  <form
    className={className}
    onSubmit={(event) => {
      event.preventDefault(); // else the browser leaves the app
      onSubmit();
    }}
  >
    {children}
  </form>
);
