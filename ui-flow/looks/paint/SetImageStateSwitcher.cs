namespace Vistrel;

/// Shows another picture; a state without one keeps what is there.
public sealed class SetImageStateSwitcher(Image target, params IReadOnlyList<Picture?> values) : StateSwitcherFeatureT<Picture?>(values)
{
    protected override void SetState(Picture? fromValue, Picture? value) => target.Picture = value ?? target.Picture;
}
