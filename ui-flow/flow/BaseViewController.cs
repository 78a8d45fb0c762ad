namespace Vistrel;

/// Base of all screens and parts of screens. Most are made once a run, by a catalogue, and shown as often as needed.
public abstract class BaseViewController : IBaseViewController;
