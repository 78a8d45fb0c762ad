/*
 * Adds a flag and a title to the offer button; `Init` with a city sets the flag's picture and the
 * title's colours.
 */
namespace Wendlow;

/// The button of the city's offer, with the flag of its country.
public sealed class CityOfferButtonItemView : OfferButtonItemView
{
    readonly Image _flagImage = new() { DieCut = true, Solid = false, Anchor = Anchor.TopRight, Offset = new(Gaps.XS, Gaps.XS), Size = new(52) };

    /// <summary>
    /// The title is added to the flag's parent, so both are siblings.
    /// </summary>
    public CityOfferButtonItemView() => Button.Add(_flagImage).Parent!.Add(TitleText);

    public BigHeaderText TitleText { get; } = new(Terms.Get("Deal"), size: 32) { Anchor = Anchor.Center, Offset = new(0, -8), Align = Align.Center };

    public void Init(CityConfig cityConfig)
    {
        _flagImage.Picture = cityConfig.FlagImage;
        TitleText.Dress(cityConfig);
    }
}
