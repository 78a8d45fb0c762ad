namespace Wendlow;

/// All faces. Those that the player does not have are pale and locked.
public sealed class SelectAvatarView : DOTweenViewPopupAnimation
{
    public SelectAvatarView()
    {
        var faces = new Grid { Columns = 4, Least = 200, Cell = new(200), Gap = new(Gaps.S), Padding = Gaps.S };
        var list = new ScrollView { Content = new Row { Justify = Align.Center, Align = Align.Start, Children = [faces] } };
        AvatarViewPool = new(faces, NewCell);
        var pane = new Pane(880, lowHeight: float.NaN) { Children = [list] };
        Popup = new(Terms.Get("Profile/Traveller")) { Broad = Sizes.BroadPopup, Children = [pane, ConfirmButton] };
    }

    public ClickableItemViewPool<CosmeticItemView> AvatarViewPool { get; }
    public Button CloseButton => Popup.Close;
    public Button ConfirmButton { get; } = new PushButton(Terms.Get("Okay"));

    static CosmeticItemView NewCell()
    {
        var button = new VistrelButton { OnClickTriggerEffect = PlayAudioTriggerEffect.Click };
        var veil = new Sketch((canvas, area) => canvas.Disc(area.MidX, area.MidY, area.MidX, Hues.Paper.Fade(0.45f)));
        veil.Add(new Padlock { Disc = Hues.Night, Tone = Hues.Paper, Anchor = Anchor.BottomRight });
        var cell = new CosmeticItemView { Scale = new(0.9f), Button = button, HasValueStateChanger = new(new SetEnabledStateSwitcher(veil, true, false)) };
        cell.Add(veil);
        cell.Add(button).Add(new ScaleOnInput(cell.Image));
        return cell;
    }
}
