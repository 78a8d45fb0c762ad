/*
 * Shows a landmark's picture with a padlock and keeps both in step through one state changer,
 * which `SetUnlocked` switches at once and `Unlock` with an animation.
 */
namespace Wendlow;

/// A landmark as a pin: a shadow with a padlock until it is unlocked. Only the gallery shows it; the passport has `PassportLandmarkItemView`.
public sealed class LandmarkItemView : Node2D
{
    readonly BoolStateChanger _unlockedStateChanger;
    readonly Clip _unlockAnimation;

    public LandmarkItemView(string areaName, Picture? picture)
    {
        var landmark = new Image(picture) { Solid = false };
        var padlock = new Image(Picture.Shipped("locked")) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(Sizes.Close) };
        AreaName = areaName;
        Size = new(2 * Sizes.Tool);
        Children = [landmark, padlock, PinTransform];
        // The first value of each pair is for locked: a night tint and a padlock at full size.
        // Unlocked, white leaves the picture its own colours and the padlock shrinks to nothing.
        _unlockedStateChanger = new(
            new SetColorStateSwitcher(() => landmark.Tint, tint => landmark.Tint = tint, Hues.Night.Fade(0.5f), SKColors.White),
            new SetScaleStateSwitcher(padlock, Vector2.One, Vector2.Zero) { AnimationCurve = Ease.OutQuad });
        _unlockAnimation = new Clip("Unlock", 0.4f).Track(0, 0.4f, size => landmark.Scale = new(size), 0.7f, 1, Ease.OutBack);
        SetUnlocked(false);
    }

    public string AreaName { get; }
    public Node2D PinTransform { get; } = new() { Anchor = Anchor.Top, Size = default };

    public void SetUnlocked(bool unlocked) => _unlockedStateChanger.SetState(unlocked, force: true);

    /// <summary>
    /// The pop runs beside the state change: in 0.4 seconds the picture grows from 0.7 past full
    /// size and settles at 1.
    /// </summary>
    public void Unlock()
    {
        _unlockedStateChanger.SetStateAnimated(true, this);
        this.Play(_unlockAnimation);
    }
}
