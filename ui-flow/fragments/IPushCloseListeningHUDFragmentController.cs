namespace Vistrel;

/// A bar over the screens that hears of every screen that opens or ends while it is shown.
public interface IPushCloseListeningHUDFragmentController
{
    void OnPush(FlowStack flowStack, IBaseViewController viewController);
    void OnClose(FlowStack viewStack, IBaseViewController viewController);
}
