/*
 * Shows prizes as a row of large cards. Show hands the items to a pool, which calls Card when it
 * needs another view, and the pool's views take name, picture and amount from the shared visuals
 * handle.
 */
namespace Wendlow;

/// What has come out of a box or a pack and is no card of a city: each item on a large card of its own.
public sealed class PrizeCards : Row
{
    const float Unit = 1.85f;

    readonly EconomyItemQuantityViewPool _economyItems;
    SKColor _tone;

    public PrizeCards(ItemVisualsHandle visuals) : base(Gaps.M)
    {
        Anchor = Anchor.Center;
        _economyItems = new(this, () => Card(visuals));
    }

    public void Show(IEnumerable<IEconomyItem> items, SKColor tone)
    {
        // Set before the pool is filled, since Card reads it while building. A card built earlier
        // keeps the tone it was built with.
        _tone = tone;
        _economyItems.Init(items, initDirectly: true);
    }

    EconomyItemQuantityView Card(ItemVisualsHandle visuals)
    {
        var icon = new Image { DieCut = true, Solid = false, Anchor = Anchor.Top, Offset = new(0, -56), Size = new(280) };
        var amount = new Label { Style = Fonts.Prize.At(104), Anchor = Anchor.Bottom, Offset = new(0, 128) };
        var name = new Label { Style = Fonts.Heading.On(_tone), Anchor = Anchor.FillBottom, Height = 96, Offset = new(0, 32), Margins = new(30, 0) };
        name.Align = Align.Center;
        // The face comes first among the children, so that picture, amount and name lie over it.
        return new()
        {
            VisualsHandle = visuals,
            IconImage = icon,
            AmountText = amount,
            AmountFormat = "{1}{0}",
            TitleText = name,
            Size = new(440, 580),
            Children = [new CardFace { Tone = _tone, Unit = Unit, BarHeight = 52, Shines = true }, icon, amount, name],
        };
    }
}
