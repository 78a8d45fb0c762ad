/*
 * Lists cities with their completed jobs and opens the jobs of the one clicked. Init must come
 * before the view is shown, since InitView builds the rows from the economy and city it stores.
 * The rows and _cities are filled together by LoadViewData, and Open relies on both having the
 * same order.
 */
namespace Wendlow;

/// The jobs of the cities that the player has seen, and how far she has come in them. Nothing opens it in play.
public sealed class DiplomasViewController : ManagedViewController<DiplomasView>
{
    Economy _economy = null!;
    CityConfig _cityConfig = null!;
    List<CityConfig> _cities = [];

    public DiplomasViewController() => ViewLoader = ViewLoader.Template(() => new DiplomasView(), destroyAfterUse: true);

    /// This city comes first.
    public void Init(Economy economy, CityConfig cityConfig)
    {
        _economy = economy;
        _cityConfig = cityConfig;
    }

    public override void InitView(DiplomasView view)
    {
        view.Init();
        view.StateChanger.SetState(DiplomasView.State.Categories);
        LoadViewData();
    }

    public void LoadViewData()
    {
        // Distinct keeps the first of equals, so the given city leads even if visited: with A, B,
        // C visited and B given, the list is B, A, C. Cities without jobs must go, as the row
        // below reads the first job.
        _cities = [.. WendlowUserDataManager.VisitedCities.Prepend(_cityConfig).Distinct().Where(city => city.JobItemConfigs.Count > 0)];
        View.DiplomasCategoriesViewPool.SetForEach(_cities, (city, row) =>
        {
            row.Title = city.CityName;
            row.Init(city.JobItemConfigs[0], city.JobItemConfigs.Count, city.GetCompletedJobs(_economy));
        });
    }

    public override Task InternalPush(FlowStack stack, DiplomasView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.BackButton.OnClickAsync, Close);
        // Only switches the pane; the rows keep the counts from the last LoadViewData.
        actions.Add(new FlowAction(view.CategoryBackButton.OnClickAsync, () => view.StateChanger.SetStateAnimated(DiplomasView.State.Categories, view)));
        actions.Add<DiplomasCategoryClickableItemView>(view.DiplomasCategoriesViewPool.OnItemClickedAsync, Open);
    });

    void Open(DiplomasCategoryClickableItemView row)
    {
        // The row's place in the pool is the city's place in _cities. Sorting or filtering one
        // without the other would open the wrong city.
        var city = _cities[View.DiplomasCategoriesViewPool.GetItemViews().ToList().IndexOf(row)];
        View.ShowJobs(city.CityName, city.JobItemConfigs, _economy);
    }
}
