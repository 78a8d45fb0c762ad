/*
 * Lays out one large row for the current job and a list that a pool fills with the others; the
 * rows show no job until a controller binds one to them.
 */
namespace Wendlow;

/// Her job, and below it the others of the city.
public sealed class ActiveJobView : DOTweenViewPopupAnimation
{
    public ActiveJobView(ItemVisualsHandle visuals)
    {
        CurrentCityJobItemView = new(visuals, large: true);
        // The pool's parent has to be a child of the popup too.
        OtherCityJobsItemViewPool = new(OtherJobs, () => new(visuals));
        Popup = new(Terms.Get("Jobs/Yours"))
        {
            Children = [CurrentCityJobItemView, new Label { Text = Terms.Get("Jobs/Others"), Style = Fonts.Label }, OtherJobs],
        };
    }

    public JobList OtherJobs { get; } = new();
    public Button CloseButton => Popup.Close;
    public JobSearchItemView CurrentCityJobItemView { get; }
    public ItemViewPool<JobSearchItemView> OtherCityJobsItemViewPool { get; }
}
