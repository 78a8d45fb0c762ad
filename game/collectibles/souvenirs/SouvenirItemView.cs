namespace Wendlow;

/// A souvenir on its shelf. In the place of one that the player has not found there is only a question.
public sealed class SouvenirItemView : RefreshingEconomyItemView
{
    readonly SouvenirImage _picture = new() { DieCut = true, Solid = false, Margins = 10 };
    readonly Question _missing = new();
    readonly NotificationItem _new = new() { Anchor = Anchor.TopRight, Pivot = new(0.7f, 0.6f) };

    public SouvenirItemView()
    {
        Button = ScaleOnInput.ButtonFor(this, 0.92f);
        HasValueStateChanger = new(new SetEnabledStateSwitcher(_picture, false, true), new SetEnabledStateSwitcher(_missing, true, false));
        Children = [Button, _missing, _picture, _new];
    }

    public SouvenirItemConfig Config => (SouvenirItemConfig)Factory!;

    public void Init(Economy economy, SouvenirItemConfig souvenir)
    {
        _picture.Souvenir = souvenir;
        base.Init(economy, souvenir);
    }

    public void SetNotification(bool show) => _new.SetNotification(Terms.Get("NEW"), show);

    sealed class Question : Node2D
    {
        public Question() => Add(new Label { Text = "?", Style = Fonts.Heading.In(SKColors.White.Fade(0.7f)), Align = Align.Center });

        protected override void Draw(SKCanvas canvas) => canvas.Disc(Area.MidX, Area.MidY, Area.Width * 0.36f, Hues.Night.Fade(0.45f));
    }
}
