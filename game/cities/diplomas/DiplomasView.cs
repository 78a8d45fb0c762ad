/*
 * Holds two panes in one popup, a list of categories and the jobs of a chosen one, and shows one
 * at a time through StateChanger. The controller fills the category pool and sets the first state.
 * ShowJobs fills the second pane and switches to it, and CategoryBackButton is there for the way
 * back, while BackButton is the popup's own close button.
 */
namespace Wendlow;

/// The player's work: first where there is any, then the jobs of one place.
public sealed class DiplomasView : DOTweenViewPopupAnimation
{
    public DiplomasView()
    {
        var categories = new Grid { Gap = new(Gaps.S), Least = 760, Padding = Gaps.XS };
        // Least and Most are equal, so the columns keep the width of a job item however wide the
        // pane is.
        var diplomas = new Grid
        {
            Gap = new(Gaps.L, Gaps.L + Gaps.M),
            Least = JobItemView.Length,
            Most = JobItemView.Length,
            Padding = new(Gaps.M, Gaps.L + Gaps.S, Gaps.M, Gaps.M),
        };
        // Two columns are short enough to be seen whole.
        var list = new Pane(860, lowHeight: float.NaN) { Children = [new ScrollView { Content = categories }] };
        var page = new Column(Gaps.S)
        {
            Children =
            [
                new Row(Gaps.M) { Align = Align.Center, Children = [CategoryBackButton, CategoryTitle] },
                new ScrollView { Grow = 1, Content = diplomas },
            ],
        };
        var category = new Pane(860, lowHeight: float.NaN) { Children = [page] };
        DiplomasCategoriesViewPool = new(categories, () => new());
        DiplomasViewPool = new(diplomas, Diploma);
        // The flags follow the order of State: the list is on for Categories and off for Diplomas,
        // the other pane the reverse. A new or moved state needs its flag in both switchers.
        StateChanger = new(new SetEnabledStateSwitcher(list, true, false) { Duration = 0 },
            new SetEnabledStateSwitcher(category, false, true) { Duration = 0 });
        Popup = new(Terms.Get("Diplomas/Title")) { Broad = Sizes.BroadPopup, Children = [list, category] };
    }

    public enum State
    {
        Categories,
        Diplomas,
    }

    public Label CategoryTitle { get; } = new() { Style = Fonts.Heading };
    public Button BackButton => Popup.Close;
    public Button CategoryBackButton { get; } = new MarkButton(Mark.Back);
    public ClickableItemViewPool<DiplomasCategoryClickableItemView> DiplomasCategoriesViewPool { get; }
    public ItemViewPool<JobItemView> DiplomasViewPool { get; }
    public StateChanger<State> StateChanger { get; }

    public void Init() => CategoryTitle.Text = "";

    /// <summary>
    /// Title and jobs are set before the switch begins, so that the pane does not come in with
    /// those of the category opened before.
    /// </summary>
    public void ShowJobs(string title, IReadOnlyList<JobItemConfig> jobs, Economy economy)
    {
        CategoryTitle.Text = title;
        DiplomasViewPool.SetForEach(jobs, (job, diploma) =>
        {
            diploma.Init(economy, job);
            // JobNameText is set here because Diploma, which makes the pool's views, gives each
            // one a label.
            diploma.JobNameText!.Text = job.Visuals.GetName(1);
        });
        StateChanger.SetStateAnimated(State.Diplomas, this);
    }

    /// <summary>
    /// The label is needed twice: as JobNameText, so that ShowJobs can write to it, and as a child,
    /// so that it is shown.
    /// </summary>
    static JobItemView Diploma()
    {
        var name = new Label { Style = Fonts.Label, Anchor = Anchor.TopLeft, Pivot = Vector2.Zero, Free = true };
        var diploma = new JobItemView { JobNameText = name };
        diploma.Add(name);
        return diploma;
    }
}
