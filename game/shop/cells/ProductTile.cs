/*
 * Stacks a tinted hollow with the goods, the further goods, the name and the price button in one
 * card. The nested Heap serves as ItemView, so the base cell fills it like any other item view.
 * The heap number sets how many pictures repeat the icon, not how much is sold.
 */
namespace Wendlow;

/// A product as one of several side by side. The larger ones show a larger heap.
public sealed class ProductTile : ProductCell
{
    /// `heap` is the number of pictures, up to three, and `margins` keep neighbours apart whose host does not.
    public ProductTile(EconomyAssets items, SKColor tone, int heap, Edges margins = default) : base(items, new(Gaps.S) { Justify = Align.Center })
    {
        var name = new Label { Style = Fonts.Small.In(Hues.Ink), Align = Align.Center };
        Features = [new TitleItemViewFeature(name)];
        ItemView = new Heap(heap) { VisualsHandle = items.RowVisuals, Height = 250 };
        var shine = new Rays { Anchor = Anchor.Center, Size = new(240), Tone = SKColors.White, Free = true };
        Add(Shine).Add(new Card(Gaps.XS)
        {
            Margins = margins,
            Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M),
            Children = [new Hollow { Tone = tone.Pale(0.62f), Padding = 0, Grow = 1, Children = [shine, ItemView] }, Extras, name, PriceItemView!],
        });
    }

    sealed class Heap : EconomyItemView
    {
        static readonly Vector2[][] Places = [[new(0, 30)], [new(-52, 38), new(52, 22)], [new(0, 58), new(-66, 8), new(66, 8)]];

        readonly Image[] _pictures;

        public Heap(int count)
        {
            // The count must be 1 to 3, as it picks the entry in Places. Pictures shrink as they
            // grow in number: 180 - 16 * 1 = 164 for one, 148 for two, 132 for three.
            _pictures = [.. Places[count - 1].Select(place =>
                new Image { DieCut = true, Solid = false, Anchor = Anchor.Center, Offset = place, Size = new(180 - 16 * count) })];
            AmountText = new() { Style = Fonts.Title.In(SKColors.White, Hues.Ink), Align = Align.Center, Anchor = Anchor.FillBottom, Height = 100 };
            Children = [.. _pictures, AmountText];
        }

        public override void Init(IEconomyItem item)
        {
            base.Init(item);
            // Without a config null is set, so no icon of an earlier item stays.
            foreach (var picture in _pictures)
                picture.Picture = VisualConfig?.Icon;
        }
    }
}
