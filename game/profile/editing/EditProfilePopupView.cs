namespace Wendlow;

/// All that the player decides about how others see her.
public sealed class EditProfilePopupView : DOTweenViewPopupAnimation
{
    const int LongestName = 20;
    const float CarouselHeight = 176;

    /// Small enough to leave room for an arrow on either side.
    static readonly CarouselIndexData[] Places =
    [
        new(new(-290, 0), 0.45f, 0.45f), new(new(-165, 0), 0.6f, 0.8f), new(default, 0.85f, 1), new(new(165, 0), 0.6f, 0.8f), new(new(290, 0), 0.45f, 0.45f),
    ];

    readonly Showcase _showcase = new(withFavourite: false, height: 140);

    public EditProfilePopupView()
    {
        var swatch = new Hollow { Grow = 1, Height = 64 };
        var locked = new Label { Text = Terms.Get("Profile/CountryLocked"), Style = Fonts.Small, Align = Align.Center, Wrap = true, Active = false };
        var flags = Between(CountryPreviousButton, CountryItemViewCarousel, CountryNextButton);
        flags.Add(LoadingContent);
        var padlock = new Padlock { Disc = Hues.Night, Tone = Hues.Paper, Active = false };
        var nameAndColor = new Column(Gaps.S)
        {
            Grow = 1,
            Children = [PlayerNameInputField, Between(ColorPreviousAvatarButton, swatch, ColorNextAvatarButton)],
        };
        ProfileColorImages = [new(swatch, () => swatch.Tone, color => swatch.Tone = color)];
        CanSetCountryStateChanger = new(
            new SetEnabledStateSwitcher(locked, true, false),
            new SetEnabledStateSwitcher(padlock, true, false),
            new SetEnabledStateSwitcher(CountrySearchField, false, true),
            new SetEnabledStateSwitcher(CountrySelectionButton, false, true),
            new SetEnabledStateSwitcher(flags, false, true))
        { CurrentState = true };
        var country = Section("Country", [CountrySearchField, CountrySelectionButton, padlock], flags, CountryName, locked);
        _showcase.ChooseButton = SouvenirSelectionButton;
        var treasures = Section("Profile/Treasures", [SouvenirSelectionButton], _showcase);
        var page = new Sides(Gaps.M, leftShare: 0.5f)
        {
            Right = [country, treasures, SaveButton],
            Children =
            [
                new Row(Gaps.L) { Children = [ProfileIconItemView, nameAndColor] },
                Section("Profile/Traveller", [AvatarSelectionButton], Between(AvatarPreviousAvatarButton, ItemViewCarousel, AvatarNextAvatarButton)),
                country,
                treasures,
                new Row(Gaps.S) { Children = [new Hollow { Grow = 1, Padding = Gaps.M, Children = [IdParamsManager] }, CopyIdButton] },
                SaveButton,
            ],
        };
        Popup = new(Terms.Get("Profile/Edit")) { Broad = Sizes.BroadPopup, Children = [page] };
    }

    public Field PlayerNameInputField { get; } = new(Terms.Get("Profile/NameHint")) { MaxLength = LongestName };
    public LocalizedLabel IdParamsManager { get; } = new("Profile/PlayerId") { Style = Fonts.Small };
    public LoadingIcon LoadingContent { get; } = new() { Free = true };

    public Button CloseButton => Popup.Close;
    public Button CopyIdButton { get; } = SmallButton("Profile/Copy");
    public PushButton SaveButton { get; } = new(Terms.Get("Profile/Save"));

    public ProfileIconItemView ProfileIconItemView { get; } = new() { Size = new(200), IsLocalUser = false };
    public IReadOnlyList<Paintable> ProfileColorImages { get; }
    public MarkButton ColorPreviousAvatarButton { get; } = new(Mark.Back);
    public MarkButton ColorNextAvatarButton { get; } = new(Mark.On);

    public CosmeticItemViewCarousel ItemViewCarousel { get; } = new() { Grow = 1, Height = CarouselHeight, CarouselItemViewPositions = Places };
    public MarkButton AvatarPreviousAvatarButton { get; } = new(Mark.Back);
    public MarkButton AvatarNextAvatarButton { get; } = new(Mark.On);
    public Button AvatarSelectionButton { get; } = SmallButton("Profile/ShowAll");

    public CountryItemViewCarousel CountryItemViewCarousel { get; } = new() { Grow = 1, Height = CarouselHeight, CarouselItemViewPositions = Places };
    public Label CountryName { get; } = new() { Style = Fonts.Body, Align = Align.Center };
    public MarkButton CountryPreviousButton { get; } = new(Mark.Back);
    public MarkButton CountryNextButton { get; } = new(Mark.On);
    public Field CountrySearchField { get; } = new(Terms.Get("Profile/SearchCountry")) { Width = 400, Height = 84 };
    public Button CountrySelectionButton { get; } = SmallButton("Profile/ShowAll");

    /// Off once she has chosen her country.
    public BoolStateChanger CanSetCountryStateChanger { get; }

    public Button SouvenirSelectionButton { get; } = SmallButton("Profile/Choose");

    public void SetProfile(Cosmetic? cosmetic, SKColor color)
    {
        ProfileIconItemView.Setup(cosmetic, color);
        foreach (var image in ProfileColorImages)
            image.Color = color;
        RefreshSouvenirs();
        _showcase.Tint(color);
    }

    public void RefreshSouvenirs() => _showcase.Show(WendlowUserDataManager.UserProfileData, isOwn: true);

    public void EnableCountryChoice(bool enabled)
    {
        CountrySearchField.Enabled = enabled;
        foreach (var button in new[] { CountrySelectionButton, CountryPreviousButton, CountryNextButton })
            button.Enabled = enabled;
    }

    /// Many flags look alike.
    public void NameCountry(CountryData? country) =>
        CountryName.Text = country == null ? "" : $"{CountryUtils.GetCountryEmoji(country.Code)} {country.DisplayName}".Trim();

    static PushButton SmallButton(string term) => new(Terms.Get(term), Hues.Info) { Size = new(230, 84) };

    static Row Between(MarkButton back, Node2D middle, MarkButton on) => new(Gaps.S) { Children = [back, middle, on] };

    static Column Section(string term, IReadOnlyList<Node> tools, params IReadOnlyList<Node> content) => new(Gaps.XS)
    {
        Children = [new Row(Gaps.S) { Children = [new Label { Text = Terms.Get(term), Style = Fonts.Label, Grow = 1 }, .. tools] }, .. content],
    };
}
