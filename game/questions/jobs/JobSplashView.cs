namespace Wendlow;

/// Before a job's questions: what it is called, how it is won, and what is still to be earned with it.
public sealed class JobSplashView : HeadlineBand
{
    readonly EconomyItemQuantityViewPool _prizes;

    public JobSplashView(ItemVisualsHandle visuals) : base(seconds: 2)
    {
        var row = new Row(Gaps.M) { Justify = Align.Center };
        _prizes = new(row, () => ItemTemplates.Reward(visuals));
        Layer = Layers.Splash;
        WaitForAnimations = true;
        Lines.Add(new Label { Text = Terms.Get("Question/JobRules"), Style = Fonts.Label.In(SKColors.White), Align = Align.Center, Wrap = true });
        Lines.Add(row);
    }

    public void Init(JobItemConfig job, IEnumerable<IEconomyItem> prizes)
    {
        Title.SetText(job.Visuals.SingularName);
        _prizes.Init(prizes, initDirectly: true);
    }
}
