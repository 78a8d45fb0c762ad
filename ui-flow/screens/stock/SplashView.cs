namespace Vistrel;

/// Covers the window while the game gets ready, and fades away when its screen is closed.
public class SplashView : AnimationView
{
    public SplashView()
    {
        Layer = Layers.Splash;
        Children =
        [
            new Table(),
            new Image(Icons.Dice) { DieCut = true, Solid = false, Anchor = Anchor.Center, Offset = new(0, 330), Size = new(420) },
            new Label { Text = App.Name, Style = Fonts.Title.At(190).In(SKColors.White, Hues.Ink), Align = Align.Center, Anchor = Anchor.Center,
                Size = new(1000, 240) },
            ProgressBar,
        ];
        ProgressBar.Add(LoadingPercentText);
        HideClip = new Clip("Fade", 1).Track(0, 1, alpha => Alpha = alpha, 1, 0, Ease.Linear);
    }

    public Bar ProgressBar { get; } = new() { Anchor = Anchor.Bottom, Offset = new(0, 190), Size = new(760, 56), Dark = true };
    public Label LoadingPercentText { get; } = new() { Style = Fonts.Label.In(SKColors.White, Hues.Ink), Align = Align.Center };

    /// What vanishes at once, before the rest fades.
    public IReadOnlyList<Node> DestroyOnHide { get; init; } = [];

    /// 1 means ready.
    public virtual void UpdateLoading(float percentage)
    {
        ProgressBar.Value = percentage;
        LoadingPercentText.Text = ((int)(percentage * 100)).GetPercentage();
    }

    protected override void Appeared() => Camera.Veiled = true;

    protected override void Disappeared() => Camera.Veiled = false;

    public override Task Show(CancellationToken token)
    {
        Touchable = true;
        return base.Show(token);
    }

    public override Task Hide(CancellationToken token)
    {
        Touchable = false;
        Camera.Veiled = false;
        foreach (var node in DestroyOnHide)
            node.Destroy();
        return Hide(default, waitForAnimations: true);
    }
}
