namespace Wendlow;

/// A market stall on the table: shelves under an awning.
public sealed class MainShopView : ShopView
{
    const float AwningHeight = 170, Edge = 32;

    public MainShopView(ItemVisualsHandle cells) : this(new Column(Gaps.L) { Padding = new(Edge, 96, Edge, Gaps.L) }, cells)
    {
    }

    MainShopView(Column shelves, ItemVisualsHandle cells) : base(shelves, cells)
    {
        CloseButton = new MarkButton(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Edge, -28) };
        LoadingContent = new LoadingCover();
        Children =
        [
            new Table { Solid = true },
            // The shelves begin behind the awning.
            new ScrollView { Margins = new(0, Sizes.Balances + AwningHeight - 60, 0, 0), Content = shelves },
            new Awning { Anchor = Anchor.FillTop, Height = AwningHeight, Margins = new(Gaps.S, 0), Offset = new(0, -Sizes.Balances) },
            new Ribbon(Terms.Get("Shop/Title")) { Anchor = Anchor.Top, Height = 104, Offset = new(0, -Sizes.Balances - Gaps.XS), Tone = Hues.Gold },
            new Image(Picture.Shipped("convenience-store")) { DieCut = true, Solid = false, Anchor = Anchor.TopLeft, Offset = new(Edge, -Gaps.S),
                Size = new(116) },
            CloseButton,
            LoadingContent,
        ];
        ShowClip = new Clip("Show", 0.3f).Track(0, 0.3f, down => Shift = new(0, -down * Canvas.Size.Y), 1, 0, Ease.OutCubic);
        HideClip = new Clip("Hide", 0.25f).Track(0, 0.25f, down => Shift = new(0, -down * Canvas.Size.Y), 0, 1, Ease.InCubic);
    }

    sealed class Awning : Node2D
    {
        const int Stripes = 11;

        protected override void Draw(SKCanvas canvas)
        {
            var width = Area.Width / Stripes;
            for (var i = 0; i < Stripes; i++)
            {
                var stripe = SKRect.Create(i * width, 0, width, Area.Height - 10);
                var tone = i % 2 == 0 ? Hues.Title : Hues.Paper;
                canvas.Box(stripe with { Bottom = Area.Height }, width / 2, i % 2 == 0 ? tone.Deep() : Hues.Board);
                canvas.Box(stripe, width / 2, tone);
                canvas.Box(stripe with { Top = Gaps.S, Bottom = width }, 0, tone);
            }
            canvas.Box(SKRect.Create(-Gaps.XS, 0, Area.Width + Gaps.S, Gaps.M), Gaps.M / 2, Hues.Title.Deep());
        }
    }
}
