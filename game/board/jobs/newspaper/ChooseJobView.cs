/*
 * Builds a popup with two pools over the same jobs, headlines on top and clickable rows below.
 * `Init` fills both from one filtered list, so headlines and rows come in the same order; clicks
 * go out through `Choices`.
 */
namespace Wendlow;

/// A newspaper that only the developer menu opens: a headline for each job on offer, and the jobs to click on.
public sealed class ChooseJobView : DOTweenViewPopupAnimation
{
    /// The room for a job's name, over its steps.
    const float Above = 60;

    readonly ItemViewPool<HeadlineItemView> _headlines;

    public ChooseJobView(ItemVisualsHandle visuals)
    {
        var headlines = new Hollow();
        var choices = new Column(Gaps.M + Above) { Padding = new(Gaps.M, Above, Gaps.M, 0) };
        _headlines = new(headlines, () => new());
        Choices = new(choices, () => Choice(visuals));
        Popup = new() { Children = [headlines, choices] };
    }

    public ClickableItemViewPool<JobItemView> Choices { get; }
    public Button CloseButton => Popup.Close;

    public void Init(CityConfig cityConfig, Economy economy, IReadOnlyList<JobConfigData> jobs)
    {
        // Follows the city's order, not that of `jobs`; an offer whose id the city does not know
        // drops out.
        List<JobItemConfig> offered = [.. cityConfig.JobItemConfigs.Where(job => jobs.Any(it => it.Id == job.Id))];
        Popup.Title = Terms.Format("Jobs/News", cityConfig.CityName);
        _headlines.SetForEach(offered, (job, view) => view.Init(Terms.Format("Jobs/Wanted", job.Visuals.SingularName)));
        Choices.SetForEach(offered, (job, view) => view.Init(economy, job));
    }

    static JobItemView Choice(ItemVisualsHandle visuals)
    {
        var name = new Label { Style = Fonts.Label, Anchor = Anchor.FillTop, Margins = new(116, 0, 0, 0), Offset = new(0, Above - Gaps.S) };
        var button = new VistrelButton { OnClickTriggerEffect = PlayAudioTriggerEffect.Click, Margins = new(0, -Above, 0, 0) };
        var view = new JobItemView { VisualsHandle = visuals, JobNameText = name, Button = button, Height = 120 };
        // The card goes in at 0 to lie behind everything, and the button last, to lie over the
        // rest and catch clicks on the name too, which its margin of -60 reaches.
        view.Add(new Card { Tone = Hues.Sand, Margins = new(-Gaps.M, -Above, -Gaps.M, 0) }, at: 0);
        view.Add(name);
        view.Add(button);
        return view;
    }
}
