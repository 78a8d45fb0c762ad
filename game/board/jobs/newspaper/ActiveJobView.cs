namespace Wendlow;

/// Her job, and below it the others of the city.
public sealed class ActiveJobView : DOTweenViewPopupAnimation
{
    public ActiveJobView(ItemVisualsHandle place)
    {
        var others = new Grid { Columns = 2, Gap = new(Gaps.S), Cell = new(444, JobSearchItemView.RowHeight) };
        CurrentCityJobItemView = new(place, large: true);
        OtherCityJobsItemViewPool = new(others, () => new(place));
        Popup = new(Terms.Get("Jobs/Yours"))
        {
            Children = [CurrentCityJobItemView, new Label { Text = Terms.Get("Jobs/Others"), Style = Fonts.Label }, others],
        };
    }

    public Button CloseButton => Popup.Close;
    public JobSearchItemView CurrentCityJobItemView { get; }
    public ItemViewPool<JobSearchItemView> OtherCityJobsItemViewPool { get; }
}
