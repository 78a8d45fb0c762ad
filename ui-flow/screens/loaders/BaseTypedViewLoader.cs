namespace Vistrel;

/// A loader that knows the kind of its view.
public abstract class BaseTypedViewLoader;
