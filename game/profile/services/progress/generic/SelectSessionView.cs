namespace Wendlow;

/// The choice between journeys as a plain list, for any kind of record. The game shows the `SelectSessionView` without a type parameter.
public class SelectSessionView<TUserData> : DOTweenViewSlideAnimation where TUserData : BaseUserData
{
    /// A record's type name picks its row among the `templates`.
    public SelectSessionView(params IReadOnlyList<ItemTypeConfig<SelectSessionItemView<TUserData>>> templates)
    {
        var rows = new Column(Gaps.M);
        var popup = Add(new Popup(Terms.Get("Progress/Title")) { Close = { Active = false }, Children = [rows] });
        SessionsItemViewPool = new(rows) { ItemTypes = templates };
        ContentTransform = popup.Card;
        CanvasGroup = popup.Cover;
        Fade = true;
    }

    public override bool IsPopup => true;

    public ClickableMultiTypeItemViewPool<SelectSessionItemView<TUserData>, TUserData> SessionsItemViewPool { get; }
}
