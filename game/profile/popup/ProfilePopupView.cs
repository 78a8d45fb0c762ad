namespace Wendlow;

/// A player as others see her: who she is, what she shows, and her numbers.
public sealed class ProfilePopupView : DOTweenViewPopupAnimation
{
    readonly Hollow _topBG = new() { Padding = Gaps.M, Radius = Radii.Card };
    readonly Label _username = new() { Style = Fonts.Heading, Grow = 1 };
    readonly LocalizedLabel _currentCityText = new("CurrentCity") { Style = Fonts.Body };
    readonly Image _countryFlag = new() { Solid = false, Anchor = Anchor.TopRight, Size = new(68) };
    readonly Image _teamIcon = new() { DieCut = true, Solid = false, Size = new(48) };
    readonly Label _teamName = new() { Style = Fonts.Body.On(Hues.Event), Grow = 1 };
    readonly Label _scoreText = new() { Style = Fonts.Number };
    readonly Showcase _showcase = new(withFavourite: true, height: 156);
    readonly ScrollView _numbers = new() { Height = 900 };

    readonly StatisticCategoryListItemView
        _general = new(ProfileStatsCategory.General),
        _collectables = new(ProfileStatsCategory.Collectables),
        _trailmoorLeague = new(ProfileStatsCategory.TrailmoorLeague),
        _specialDestinations = new(ProfileStatsCategory.SpecialDestination),
        _miscellaneous = new(ProfileStatsCategory.Misc) { Active = false };

    readonly Newest _fillings = new();

    ProfileStatsDataContainer _dataContainer = new();
    ILookup<ProfileStatsCategory, ProfileStatsData> _stats = Array.Empty<ProfileStatsData>().ToLookup(it => it.Category);

    public ProfilePopupView()
    {
        var team = new Hollow { Tone = Hues.Event, Padding = new(Gaps.S, 12), Children = [new Row(Gaps.XS) { Children = [_teamIcon, _teamName] }] };
        TeamButton = ScaleOnInput.ButtonFor(team);
        TeamButton.Grow = 1;
        TeamButton.Add(team);
        var star = new Image(Picture.Shipped("glowing-star")) { DieCut = true, Solid = false, Size = new(56) };
        var facts = new Column(Gaps.XS)
        {
            Grow = 1,
            Children =
            [
                new Row(Gaps.S) { Children = [_username, EditProfileButton] },
                _currentCityText,
                new Row(Gaps.S) { Height = 76, Children = [TeamButton, star, _scoreText] },
            ],
        };
        ProfileIconItemView.Add(_countryFlag);
        _topBG.Add(new Row(Gaps.L) { Children = [ProfileIconItemView, facts] });
        _numbers.Content = new Column(Gaps.M) { Children = [_general, _collectables, _trailmoorLeague, _specialDestinations, _miscellaneous] };
        _showcase.ChooseButton = EditProfileButton;
        var treasures = new Column(Gaps.XS) { Children = [new Label { Text = Terms.Get("Profile/Treasures"), Style = Fonts.Label }, _showcase] };
        Popup = new(Terms.Get("Profile/Title"))
        {
            Broad = Sizes.BroadPopup,
            Children = [new Sides(Gaps.M, leftShare: 0.48f) { Right = [_numbers], Children = [_topBG, treasures, _numbers] }],
        };
        Popup.Card.Add(LoadingContent);
    }

    public WendlowProfileUserData User { get; set; } = new();
    public ProfileIconItemView ProfileIconItemView { get; } = new() { Size = new(220), IsLocalUser = false };
    public LoadingIcon LoadingContent { get; } = new() { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -Gaps.M), Size = new(64) };
    public Button CloseButton => Popup.Close;
    public Button EditProfileButton { get; } = new ToolButton(Picture.Shipped("pencil"), Hues.Paper) { Size = new(88) };
    public Button TeamButton { get; }
    public IReadOnlyList<SouvenirItemView> SouvenirItemViews => _showcase.SouvenirItems;

    /// All is there at once but her team, which has come when the task ends.
    public Task Init(WendlowProfileUserData user, ProfileStatsDataContainer dataContainer, bool localUser)
    {
        User = user;
        _dataContainer = dataContainer;
        SortStats();
        SetName(user.Username);

        var looks = WendlowManager.ProfileCosmeticConfig;
        var profile = user.UserProfileData ?? new();
        var color = looks.GetColor(profile.ProfileColorIndex);
        var level = (EconomyManager.Instance.ProgressionCurrencyConfig as ITierConfig)?.TiersReached(user.PlayerScore) ?? 0;
        ProfileIconItemView.Setup(looks.ProfileIconsCosmetics.GetCosmetic(profile.ProfileAvatarIndex), color);
        ProfileIconItemView.Level = level > 0 ? level.ToString() : "";
        _topBG.Tone = color.Pale(0.8f);

        SetCountryFlag(FlagIconUtils.GetFlagSpriteForCountry(user.CountryCode?.ToLowerInvariant()));
        ShowCity();
        EditProfileButton.Active = localUser;
        RefreshSouvenirs();
        _showcase.Tint(color);
        _scoreText.Text = user.PlayerScore.GetPrettyNumber(formatThousands: true);
        SetupCategories();
        return LoadTeam();
    }

    public void ShowFirstNumbers() => _numbers.Position = Vector2.One;

    public void SetName(string? name)
    {
        _username.ResetGold();
        _username.Text = name ?? "";
        if (OlvixApi.AssumedBackendTime.ToUnixTimestamp() < User.PurchasedPassExpiresAt)
            _username.MakeGolden();
    }

    public void SetCountryFlag(Picture? flag)
    {
        _countryFlag.Picture = flag;
        _countryFlag.Active = flag != null;
    }

    public void SetTeam(Picture? icon, string? name)
    {
        _teamIcon.Picture = icon;
        _teamName.Text = name ?? "";
        TeamButton.Active = true;
    }

    public void SortStats() => _stats = _dataContainer.Data.ToLookup(it => it.Category);

    /// No number belongs to the miscellaneous so far, so their block stays hidden.
    public void SetupCategories()
    {
        foreach (var block in (StatisticCategoryListItemView[])[_general, _trailmoorLeague, _collectables, _specialDestinations])
            block.Init([.. _stats[block.Category]], User).Forget();
    }

    public void RefreshSouvenirs() => _showcase.Show(User.UserProfileData, isOwn: EditProfileButton.Active);

    /// Beside the numbers the treasures have room for two lines. The higher the window, the more numbers are in view.
    protected override void FitWindow()
    {
        _numbers.Height = Canvas.Wide ? Math.Clamp(Canvas.Page.Y - 620, 900, 1460) : 900;
        _showcase.Columns = Canvas.Wide ? 3 : Showcase.Places + 1;
        _showcase.PlateHeight = Canvas.Wide ? 240 : 156;
    }

    /// Without a `CurrentCityId` she is in her newest city.
    void ShowCity()
    {
        var id = User.CurrentCityId != 0 ? User.CurrentCityId : User.CurrentJourney?.CompletedBoards?.LastOrDefault()?.BoardId ?? 0;
        var city = id == 0 ? null : WendlowUserDataManager.GetCityFromCityId(id);
        _currentCityText.Active = city != null;
        if (city == null)
            return;
        _currentCityText.Color = city.CityColorScheme.Deep(0.62f);
        _currentCityText.SetParameter("city", city.CityName);
        _currentCityText.SetParameter("country", city.CountryName);
        _currentCityText.SetParameter("flag", CountryUtils.GetCountryEmoji(city.CountryCode));
    }

    async Task LoadTeam()
    {
        var wanted = _fillings.Begin(this);
        TeamButton.Active = false;
        if (User.TeamId is not { Length: > 0 } id)
            return;
        var team = await ServiceCalls.Ask(() => WendlowManager.TeamsManager.GetTeam(id));
        // Her record also names a team that has not let her in yet.
        if (team?.Players?.Contains(User.Id ?? "") == true && wanted())
            SetTeam(WendlowManager.GetTeamAvatarSprite(team.Avatar), team.Name);
    }
}
