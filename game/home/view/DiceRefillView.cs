namespace Wendlow;

/// Under the roll button: how full the player's stock of dice is, and when the next ones come. It is not there while none are missing.
public sealed class DiceRefillView : RechargingEconomyItemView
{
    public DiceRefillView()
    {
        var time = new Label { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Align = Align.Center };
        var bar = new Bar { Dark = true, Tone = Hues.Info, Anchor = Anchor.Fill, Height = 46 };
        var face = new Node2D { Children = [bar, time] };
        Size = new(440, 46);
        Children = [face];
        SetProgress = new ImageFillSetProgress(share => bar.Value = share);
        SetRemainingTime = new I2TextSetRemainingTime(time) { TotalFormat = "Home/MoreDice", ShowOnlyMinutes = true };
        FullStateChanger = new(new SetEnabledStateSwitcher(face, true, false));
    }
}
