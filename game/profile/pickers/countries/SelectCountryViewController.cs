namespace Wendlow;

/// Answers with the code of the first country that is clicked, or with the one that it was given. Call `Init` before each push.
public sealed class SelectCountryViewController : ManagedResultViewController<string?, SelectCountryView>, IDependentViewController<string?, bool>
{
    string? _currentCountry;
    bool _allowInternational;

    public SelectCountryViewController() => ViewLoader = ViewLoader.Template(() => new SelectCountryView());

    public void Init(string? currentCountry, bool allowInternational)
    {
        _currentCountry = currentCountry;
        _allowInternational = allowInternational;
    }

    public override void InitView(SelectCountryView view) { }

    protected override void TeardownView(SelectCountryView view)
    {
        view.ScrollerFlagSelection.OnCellVisible -= MarkCurrent;
        view.ScrollerFlagSelection.Clear();
    }

    protected override async Task<string?> InternalPush(FlowStack stack, SelectCountryView view, CancellationToken token)
    {
        var chosen = _currentCountry;
        var list = view.ScrollerFlagSelection;
        var asking = WendlowManager.DataManager.GetCountriesFiltered();
        await Leavable.Await(asking.Settled, view.CloseButton, Close, token);
        var all = await asking.WaitAsync(token);
        var countries = all.FindAll(country => _allowInternational || country.Code != CountryData.International);
        list.OnCellVisible += MarkCurrent;
        list.SetData(countries);
        list.JumpTo(countries.FindIndex(country => country.Code == _currentCountry), inView: 0.5f, token: token).Forget();

        while (!IsClosing)
        {
            using var actions = new FlowActions(token, customBackButtonAction: Close);
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
            actions.Add<ScrollerFlagSelectionCellView>(list.OnItemClickedAsync, Choose);
            await actions.OnInvokeAsync();
        }
        return chosen;

        void Choose(ScrollerFlagSelectionCellView pressed)
        {
            chosen = pressed.CountryData!.Code;
            foreach (var cell in list.CellViews)
                cell.SelectedStateChanger.SetState(cell == pressed);
            Close();
        }
    }

    void MarkCurrent(ScrollerFlagSelectionCellView cell, CountryData country) => cell.SelectedStateChanger.SetState(country.Code == _currentCountry);
}
