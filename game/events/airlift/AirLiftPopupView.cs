namespace Wendlow;

/// Both popups of the flight have no standings, and fade instead of springing up.
public abstract class AirLiftPopupView() : GameEventPopupBaseView(() => new GameEventListItemView())
{
    protected override IReadOnlyList<Tween> ShowTween()
    {
        Popup.OpenSound.Trigger();
        return [.. FadeTweens(this, 0, 1, Duration / 2)];
    }

    protected override IReadOnlyList<Tween> HideTween()
    {
        if (Shown)
            Popup.CloseSound.Trigger();
        return [.. FadeTweens(this, Alpha, 0, Duration / 2, delay: Duration / 2)];
    }
}
