namespace Wendlow;

/// For popups that lead to a pass and are not seen again after it.
static class PassDoor
{
    public static async Task GiveWayTo<TPopup>(this TPopup popup, IViewController pass, IDisplayableView view, FlowStack stack, CancellationToken token)
        where TPopup : IViewController, IClosableViewController
    {
        try
        {
            await view.Hide(token);
            await stack.PushInPlaceOf(popup, pass, token);
        }
        finally
        {
            popup.Close();
        }
    }
}
