namespace Vistrel;

/// Every `TypedViewLoader`, whatever its type.
public abstract class BaseTypedViewLoader;
