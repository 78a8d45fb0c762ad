namespace Vistrel;

/// Whatever can be open on the stack of screens.
public interface IBaseViewController;
