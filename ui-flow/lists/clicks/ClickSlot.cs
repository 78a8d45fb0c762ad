namespace Vistrel;

/// Passes the taps on the rows of a list on to whoever listens to the list.
sealed class ClickSlot<TView>
{
    public Action<TView>? Clicked;

    public void Wire(TView view) => (view as IClickableItemView)?.RegisterCallback(OnItemClicked);

    public void Unwire(TView view) => (view as IClickableItemView)?.UnregisterCallback();

    public void OnItemClicked(IClickableItemView view)
    {
        if (view is TView own)
            Guard.CallAll(Clicked, own);
    }
}
