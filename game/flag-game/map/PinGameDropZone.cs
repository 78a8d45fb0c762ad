/*
 * Ties a country to its place on the map, tests whether a point hits its shape, and takes in the
 * flag that belongs there. Init must come before the other calls, and runs again when a later
 * round reuses the zone.
 */
namespace Wendlow;

/// A country on the map. The node is the point at which its flag settles; its shape is what a flag has to hit.
public sealed class PinGameDropZone : Node2D
{
    readonly Particles _confetti = new(Bursts.Firework);
    PinGameView _pinGameView = null!;

    public PinGameDropZone()
    {
        Size = Vector2.Zero;
        Children = [_confetti];
    }

    public PinGameCountry Country { get; private set; } = null!;

    public void Init(PinGameView view, PinGameCountry country)
    {
        _pinGameView = view;
        Country = country;
        Anchor = Anchor.At(country.UvPos.X, country.UvPos.Y);
    }

    public bool Covers(Vector2 canvasPoint)
    {
        var map = _pinGameView.MapControls;
        var point = map.FromCanvas(canvasPoint);
        return map.Shapes.Of(Country.MaskColor)?.Contains(point.X, point.Y) ?? false;
    }

    public void OnItemDropped(PinGameFlag flag, Vector3 worldPosition)
    {
        Add(flag);
        // Cancels the map's zoom, so the flag doesn't jump in size: at a closeup of 1 and a zoom
        // of 2 its scale is halved.
        flag.Scale *= Canvas.Closeup / _pinGameView.MapControls.CurrentZoom;
        LayoutNow();
        // Puts the flag back where it was dropped, after the layout, so that it glides from there.
        flag.WorldPosition = worldPosition;
        flag.OffsetTo(Vector2.Zero, 0.2f, Ease.InOutSine).Then(flag.ImpactSFX.Trigger);
        flag.ScaleTo(0.5f, 0.3f, Ease.OutBack, delay: 0.1f);
        _pinGameView.FlashCorrect(this);
        _confetti.Play();
    }

    public void Highlight() => _pinGameView.Highlight(this);
}
