namespace Vistrel;

public abstract class BaseTypedViewLoader;
