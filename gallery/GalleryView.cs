using System.Reflection.Metadata;

[assembly: MetadataUpdateHandler(typeof(Gallery.GalleryView))]

namespace Gallery;

/// The list of samples on the left, the chosen one beside it, alive. Changed code shows at once under `dotnet watch`.
sealed class GalleryView : Node2D
{
    const float ListWidth = 620;

    static volatile bool _codeChanged;

    readonly Node2D _stage = new();
    readonly Sample[] _samples;
    Sample? _chosen;

    public GalleryView(Sample[] samples)
    {
        _samples = samples;
        var rows = new Column(Gaps.XS) { Padding = Gaps.S };
        foreach (var group in samples.GroupBy(sample => sample.Group))
        {
            rows.Add(new Label { Text = group.Key, Style = Fonts.Label.In(SKColors.White), Height = 64 });
            foreach (var sample in group)
            {
                var row = new PushButton(sample.Name, Hues.Paper) { Height = 84 };
                row.Clicked += () => Choose(sample);
                rows.Add(row);
            }
        }
        Children =
        [
            new Table(),
            _stage,
            // Outside the canvas, in the room that a wide window has beside it.
            new ScrollView { Anchor = Anchor.FillLeft, Pivot = new(1, 0.5f), Offset = new(-Gaps.L, 0), Width = ListWidth, Content = rows },
        ];
    }

    /// Called by `dotnet watch` on a thread of its own.
    public static void UpdateApplication(Type[]? types) => _codeChanged = true;

    protected override void Start() => Choose(_samples.FirstOrDefault());

    protected override void Update()
    {
        if (!_codeChanged)
            return;
        _codeChanged = false;
        Choose(_chosen);
    }

    void Choose(Sample? sample)
    {
        _chosen = sample;
        foreach (var old in _stage.Children)
            old.Destroy();
        if (sample != null)
            _stage.Add(sample.Make());
    }
}
