namespace Gallery.Samples;

/// What screens are helped with: celebrations, long lists, carousels, arches and lines.
static class ToolkitSamples
{
    public static Node2D Celebration() => new Party();

    public static Node2D ThousandRowsOfMixedHeight()
    {
        var list = new ScrollView { Margins = new(Gaps.L, 0) };
        var rows = new ViewportItemViewPool<RowView, string>(list.Content, () => new()) { ScrollRect = list, Inverse = true, Padding = new(Gaps.L) };
        rows.Init([.. Enumerable.Range(1, 1000).Select(number => $"Row {number}")]);
        list.Scrolled += rows.SetViewport;
        rows.SetViewport(0, 2 * Canvas.LeastHeight);
        return list;
    }

    public static Node2D CarouselArchAndLine()
    {
        var carousel = new SelectionCarousel<PictureView, string>(() => new())
        {
            Height = 300,
            CarouselItemViewPositions = [.. Enumerable.Range(-2, 5).Select(Place)],
        };
        carousel.Init(["game-die", "shield", "ticket", "package", "crown", "fire", "snowflake"], 0);
        var next = new PushButton("Next");
        next.Clicked += carousel.NextItem;
        var tabs = new Tabs("Offers", "Films", "Top up") { Chosen = 2 };
        tabs.NotificationForTab(1).SetNotification(-1);
        var line = new Polyline { Height = 160, Points = [new(-400, -50), new(0, 50), new(400, -50)], Gradient = [new(0, Hues.Gold), new(1, Hues.Title)] };
        return new Column(Gaps.L)
        {
            Margins = Gaps.L,
            Children =
            [
                tabs, carousel, next, new TMPTextArc { Text = "Round the world", Style = Fonts.Title.At(100).On(Hues.Info), Height = 300 }, line,
                new RoundedImage { Picture = Picture.Drawn(400, 100, it => it.Clear(SKColors.White)), Fit = Fit.Cover, Color = Hues.Gold, Height = 200 },
            ],
        };

        static SelectionCarouselIndexData Place(int side) => new(new(side * 210, 0), 1 - Math.Abs(side) * 0.27f, 1 - Math.Abs(side) * 0.3f);
    }

    sealed class Party : Node2D
    {
        readonly CompletedExplosions _show = new();

        public Party() => Add(_show);

        protected override void Start()
        {
            _show.SetAndAnimateText("Your journey starts here");
            Play();
            Every(3, Play);
        }

        void Play() => _show.PlayConfetti(withFanfare: true, withMoney: true).Forget();
    }

    sealed class RowView : Node2D, IItemView<string>, IViewportItemView<string>
    {
        readonly Label _text = new() { Style = Fonts.Label, Grow = 1 };

        public RowView() => Add(new Card { Margins = new(0, 0, 0, Gaps.S), Children = [_text] });

        public string GetItem() => _text.Text;

        public float GetHeight(string item, int index) => 130 + index % 3 * 50;

        public void Init(string item) => _text.Text = item;

        public void Init(int index) => _text.Align = index % 2 == 0 ? Align.Start : Align.End;
    }

    sealed class PictureView : Image, IItemView<string>, ISelectionCarouselItemView
    {
        public PictureView()
        {
            Size = new(230);
            DieCut = true;
        }

        public Node2D GetCanvasGroup() => this;

        public string? GetItem() => Picture?.Name;

        public void Init(string item) => Picture = Picture.Shipped(item);
    }
}
