namespace Vistrel;

/// Hears of every screen that opens or has ended.
public interface IFlowStackListener
{
    /// The screen is about to open: the one below is still on top.
    void OnPush(FlowStack stack, IBaseViewController screen);

    /// The screen has ended: the one below is on top again.
    void OnClose(FlowStack stack, IBaseViewController screen);
}
