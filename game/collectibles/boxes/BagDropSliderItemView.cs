/*
 * Builds one pill per rarity and gives each a colour and a scale feature, which one `StateChanger`
 * drives together, so a single `SetState` restyles the whole row.
 */
namespace Wendlow;

/// The five rarities in a row: those that a box has reached are lit, and its own stands out.
public sealed class BagDropSliderItemView : Row
{
    readonly StateChanger<Rarity> _stateChanger;

    public BagDropSliderItemView() : base(Gaps.XS)
    {
        var rarities = Enum.GetValues<Rarity>();
        var features = new List<IStateSwitcherFeature>();
        foreach (var own in rarities)
        {
            var step = Add(new RoundedImage { Size = new(112, 24), CornerRadius = 12 });
            // One value per reached rarity, in enum order: the third pill gets 0.3, 0.3, 1, 1, 1,
            // so it is lit from its own rarity on.
            features.Add(new SetColorStateSwitcher(step, [.. rarities.Select(reached => own.Tone().Pale().Fade(own <= reached ? 1 : 0.3f))]));
            features.Add(new SetScaleStateSwitcher(step, [.. rarities.Select(reached => new Vector2(1, own == reached ? 1.5f : 1))])
            {
                AnimationCurve = Ease.OutQuad,
            });
        }
        _stateChanger = new(features);
        _stateChanger.SetState(Rarity.Common);
    }

    public void SetState(Rarity rarity) => _stateChanger.SetStateAnimated(rarity, this);
}
