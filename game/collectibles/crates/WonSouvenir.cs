namespace Wendlow;

/// A souvenir out of a crate, with what it tells.
public sealed class WonSouvenir : Winning
{
    readonly Column _texts;

    public WonSouvenir(SouvenirItemConfig souvenir, bool isNew) : base(isNew ? "New souvenir" : "Duplicate", isNew)
    {
        Anchor = Anchor.Center;
        Size = new(560);
        Offset = new(0, 120);
        Scale = Vector2.Zero;
        Children =
        [
            new SouvenirImage { Souvenir = souvenir, DieCut = true, Solid = false },
            Header,
            _texts = new(Gaps.XS)
            {
                Anchor = Anchor.Bottom,
                Pivot = new(0.5f, 1),
                Offset = new(0, -Gaps.L),
                Width = 860,
                Children =
                [
                    new Label { Text = souvenir.Name, Style = Fonts.Title.In(SKColors.White, Hues.Ink), Align = Align.Center },
                    new Label { Text = souvenir.ItemVisualConfigs[0].Description, Style = Fonts.Body.In(SKColors.White, Hues.Ink),
                        Align = Align.Center, Wrap = true },
                ],
            },
        ];
    }

    public void Appear() => this.ScaleTo(1, 0.4f, Ease.OutBack);

    public override void FlyTo(MoveTargetHandle? target, float seconds, float delay = 0)
    {
        _texts.Active = false;
        base.FlyTo(target, seconds, delay);
    }
}
