namespace Wendlow;

/// A few faces, of which a newcomer takes one.
public sealed class ProfileCharacterSelectionPopupView : AnimationView
{
    public ProfileCharacterSelectionPopupView()
    {
        var cells = new Row(Gaps.S) { Justify = Align.Center, Padding = new(0, Gaps.M) };
        var hint = new Label { Text = Terms.Get("Character/Hint"), Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center };
        AvatarItemViewPool = new(cells, Cell);
        AddPopup(new(Terms.Get("Character/Title")) { Close = { Active = false }, Children = [hint, cells, SaveButton] });
    }

    public ClickableItemViewPool<CosmeticItemView> AvatarItemViewPool { get; }
    public PushButton SaveButton { get; } = new(Terms.Get("Character/Save"), Hues.Play) { Rests = true };

    static CosmeticItemView Cell()
    {
        var press = new VistrelButton { OnClickTriggerEffect = PlayAudioTriggerEffect.Click };
        var cell = new CosmeticItemView { Button = press, Scale = new(0.9f) };
        cell.Add(press);
        return cell;
    }
}
