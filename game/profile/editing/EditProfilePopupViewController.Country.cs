namespace Wendlow;

/// Her country, which she can change once: the rankings go by it.
partial class EditProfilePopupViewController
{
    List<CountryData> _countriesList = [], _filteredCountriesList = [];

    /// Among the countries that are shown, and among all. −1 for one that is not listed.
    int _currentFlagIndex, _originalFlagIndex;

    public CountryData? GetCountryCode => _filteredCountriesList.ElementAtOrDefault(_currentFlagIndex);

    public bool ChangedFlagIndex => GetCountryCode is { } shown && shown.Code != _countriesList.ElementAtOrDefault(_originalFlagIndex)?.Code;

    /// All else on the popup can be changed meanwhile.
    public async Task LoadingData()
    {
        var icon = View.LoadingContent;
        icon.SetLoading(true, awaitAnimation: false);
        _countriesList = await ServiceCalls.Ask(() => WendlowManager.DataManager.GetCountriesFiltered().WaitAsync(Token)) ?? [];
        icon.SetLoading(false);
        ShowAllCountries(WendlowUserDataManager.GetUserCountryCode());
        _originalFlagIndex = _currentFlagIndex;
    }

    /// By the beginning of name or code, or else of the name in the player's language. All of them when none matches.
    public List<CountryData> FilterCountriesMatching(string? searchString)
    {
        if (string.IsNullOrEmpty(searchString))
            return _countriesList;
        var matches = _countriesList.FindAll(country => Begins(country.Name) || Begins(country.Code));
        if (matches.Count == 0)
            matches = _countriesList.FindAll(country => Begins(country.DisplayName));
        return matches.Count > 0 ? matches : _countriesList;

        bool Begins(string? text) => text?.ToLowerInvariant().StartsWith(searchString.ToLowerInvariant(), StringComparison.Ordinal) == true;
    }

    public void CountryPagination(int direction)
    {
        if (_filteredCountriesList.Count == 0)
            return;
        _currentFlagIndex = Page(_currentFlagIndex, direction, _filteredCountriesList.Count);
        View.CountryItemViewCarousel.Pagination(direction);
        View.NameCountry(GetCountryCode);
    }

    void SearchCountry(string text) => ShowCountries(FilterCountriesMatching(text), 0);

    void ShowAllCountries(string? chosenCode)
    {
        View.CountrySearchField.Text = "";
        ShowCountries(_countriesList, _countriesList.FindIndex(country => country.Code == chosenCode));
    }

    void ShowCountries(List<CountryData> countries, int chosen)
    {
        _filteredCountriesList = countries;
        _currentFlagIndex = chosen;
        View.EnableCountryChoice(_countriesList.Count > 0);
        View.CountryItemViewCarousel.Init(countries, chosen);
        View.NameCountry(GetCountryCode);
    }

    void InitCountry(EditProfilePopupView view)
    {
        _countriesList = [];
        _originalFlagIndex = -1;
        view.CanSetCountryStateChanger.SetState(!WendlowUserDataManager.CountryCodeSet);
        // Only the country needs the button: all else is also stored when the popup closes.
        view.SaveButton.Active = view.SaveButton.Enabled = !WendlowUserDataManager.CountryCodeSet;
        ShowAllCountries(null);
    }

    async Task PickCountry()
    {
        SelectCountryViewController.Init(GetCountryCode?.Code ?? WendlowUserDataManager.GetUserCountryCode(), allowInternational: false);
        ShowAllCountries(await SelectCountryViewController.Push(Stack, Token));
    }

    async Task AskAndSave()
    {
        if (ChangedFlagIndex)
        {
            var warning = $"{Terms.Get("ChangeCountryDescription")} {Terms.Format("Profile/CountryForGood", GetCountryCode!.DisplayName)}";
            ConfirmViewController.Init(Terms.Get("ChangeCountryTitle"), warning, Terms.Get("Yes"), Terms.Get("Cancel"));
            if (!await Stack.Push(ConfirmViewController))
            {
                ShowAllCountries(_countriesList.ElementAtOrDefault(_originalFlagIndex)?.Code);
                return;
            }
        }
        Save();
    }

    /// A country that she has chosen is not dropped without a word.
    async Task AskAndClose()
    {
        if (ChangedFlagIndex && !WendlowUserDataManager.CountryCodeSet)
            await AskAndSave();
        Close();
    }

    void StoreCountry()
    {
        LockCountry(true);
        WendlowUserDataManager.SetCountry(GetCountryCode!);
        View.SaveButton.Enabled = false;
    }

    void LockCountry(bool locked)
    {
        WendlowUserDataManager.CountryCodeSet = locked;
        View.CanSetCountryStateChanger.SetState(!locked);
    }
}
