namespace Wendlow;

/// A face as an item in a list of which one is chosen. The game's picker has `CosmeticItemView` instead.
public sealed class AvatarSelectionCellView : EconomyItemView
{
    readonly ChoiceRing _ring = new();
    Action<IClickableItemView>? _onClickAction;

    public AvatarSelectionCellView(ItemVisualsHandle visuals)
    {
        var avatar = new Avatar { Anchor = Anchor.Center, Size = new(200) };
        Size = avatar.Size;
        VisualsHandle = visuals;
        IconImage = avatar.FaceImage;
        Button = ScaleOnInput.ButtonFor(avatar);
        Button.Clicked += () => _onClickAction?.Invoke(this);
        Children = [_ring, avatar, Button];
    }

    public BoolStateChanger SelectedStateChanger => _ring.StateChanger;

    /// It has one listener; a new one takes its place.
    public override void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public override void UnregisterCallback() => _onClickAction = null;
}
