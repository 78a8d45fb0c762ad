namespace Wendlow;

/// Lets the player change how others see her. Name, face and colour hold however the popup ends; the country only when she saves it.
public sealed partial class EditProfilePopupViewController : ManagedViewController<EditProfilePopupView>
{
    const int ShortestName = 3;

    string _cachedUsername = "", _currentUsername = "";
    int _currentAvatarIndex, _currentColorIndex, _currentSouvenirIndex;

    /// The places in the catalogue through which the arrows lead. The other faces are for sale in the picker.
    List<int> _ownAvatars = [];

    public EditProfilePopupViewController() => ViewLoader = ViewLoader.Template(() => new EditProfilePopupView());

    public ConfirmViewController ConfirmViewController { get; set; } = null!;
    public SelectCountryViewController SelectCountryViewController { get; set; } = null!;
    public SelectAvatarViewController SelectAvatarViewController { get; set; } = null!;
    public SelectSouvenirViewController SelectSouvenirViewController { get; set; } = null!;
    public BoardViewController BoardViewController { get; set; } = null!;

    public static CosmeticItemConfigs ProfileIconsCosmetics => WendlowManager.ProfileCosmeticConfig.ProfileIconsCosmetics;
    public static IReadOnlyList<SKColor> ProfileColors => WendlowManager.ProfileCosmeticConfig.ProfileColors;
    public Cosmetic GetAvatar => ProfileIconsCosmetics.CosmeticItems[_currentAvatarIndex];
    public SKColor GetColor => ProfileColors[_currentColorIndex];

    public override void InitView(EditProfilePopupView view)
    {
        var profile = WendlowUserDataManager.UserProfileData;
        _cachedUsername = WendlowUserDataManager.UserName;
        _currentUsername = _cachedUsername;
        _currentAvatarIndex = OrFirst(profile.ProfileAvatarIndex, ProfileIconsCosmetics.CosmeticItems.Count);
        _currentColorIndex = OrFirst(profile.ProfileColorIndex, ProfileColors.Count);
        ListOwnAvatars();
        view.PlayerNameInputField.Text = _cachedUsername;
        view.IdParamsManager.SetParameter("Param", WendlowUserDataManager.PlayerID);
        InitCountry(view);
        ShowProfile();
    }

    /// A name that is too short gives way to the last one that was saved.
    public Action<string> OnUserNameDeselect() => text =>
    {
        if (IsName(text))
            return;
        View.PlayerNameInputField.Explain(Terms.Get("InvalidName"), seconds: 1.5f);
        _currentUsername = _cachedUsername;
        View.PlayerNameInputField.Text = _cachedUsername;
    };

    public void AvatarPagination(int direction)
    {
        _currentAvatarIndex = _ownAvatars[Page(_ownAvatars.IndexOf(_currentAvatarIndex), direction, _ownAvatars.Count)];
        View.ItemViewCarousel.Pagination(direction);
        ShowProfile();
    }

    public void ColorPagination(int direction)
    {
        _currentColorIndex = Page(_currentColorIndex, direction, ProfileColors.Count);
        ShowProfile();
    }

    public void Save()
    {
        StoreProfile();
        _cachedUsername = WendlowUserDataManager.UserName;
        if (ChangedFlagIndex)
            StoreCountry();
        View.SaveButton.Explain(Terms.Get("ProfileSaved"), seconds: 1.5f);
    }

    public void CopyId() => View.CopyIdButton.Copy(WendlowUserDataManager.PlayerID);

    public override async Task InternalPush(FlowStack stack, EditProfilePopupView view, CancellationToken token)
    {
        LoadingData().Forget();
        var checkName = OnUserNameDeselect();
        view.PlayerNameInputField.Changed += TakeName;
        view.PlayerNameInputField.Left += checkName;
        view.CountrySearchField.Changed += SearchCountry;
        view.ItemViewCarousel.Turned += AvatarPagination;
        view.CountryItemViewCarousel.Turned += CountryPagination;
        try
        {
            await RunActions(actions => AddActions(view, actions));
        }
        finally
        {
            view.PlayerNameInputField.Changed -= TakeName;
            view.PlayerNameInputField.Left -= checkName;
            view.CountrySearchField.Changed -= SearchCountry;
            view.ItemViewCarousel.Turned -= AvatarPagination;
            view.CountryItemViewCarousel.Turned -= CountryPagination;
        }
        if (Game.RunToken.IsCancellationRequested)
            return;
        StoreProfile();
        if (BoardViewController.BoardGame.IsAlive())
            BoardViewController.BoardGame.UpdateProfile();
    }

    static bool IsName(string text) => text.Trim().Length >= ShortestName;

    static int OrFirst(int index, int count) => index >= 0 && index < count ? index : 0;

    static int Page(int index, int direction, int count) => ((index + direction) % count + count) % count;

    void AddActions(EditProfilePopupView view, ForceableFlowActions actions)
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, AskAndClose);
        actions.OnBack(AskAndClose);
        actions.Add(new FlowAction(view.CopyIdButton.OnClickAsync, CopyId));
        actions.Add(new FlowAction(view.SaveButton.OnClickAsync, AskAndSave));
        actions.Add(new FlowAction(view.CountrySelectionButton.OnClickAsync, PickCountry));
        actions.Add(new FlowAction(view.AvatarSelectionButton.OnClickAsync, PickAvatar));
        actions.Add(new FlowAction(view.SouvenirSelectionButton.OnClickAsync, PickSouvenirs));
        Arrows(view.AvatarPreviousAvatarButton, view.AvatarNextAvatarButton, AvatarPagination);
        Arrows(view.ColorPreviousAvatarButton, view.ColorNextAvatarButton, ColorPagination);
        Arrows(view.CountryPreviousButton, view.CountryNextButton, CountryPagination);
        actions.Add<bool>(end => DevMenuViewController.Instance.WaitForContextToggle("Is flag set", WendlowUserDataManager.CountryCodeSet, end), LockCountry);

        void Arrows(Button back, Button on, Action<int> page)
        {
            actions.Add(new FlowAction(back.OnClickAsync, () => page(-1)));
            actions.Add(new FlowAction(on.OnClickAsync, () => page(1)));
        }
    }

    void TakeName(string text) => _currentUsername = text.Trim();

    void ShowProfile() => View.SetProfile(GetAvatar, GetColor);

    void ListOwnAvatars()
    {
        var all = ProfileIconsCosmetics.CosmeticItems;
        _ownAvatars = [.. Enumerable.Range(0, all.Count).Where(i => i == _currentAvatarIndex || Wallet.Economy.AmountOf(all[i]) > 0)];
        View.ItemViewCarousel.Init([.. _ownAvatars.Select(i => all[i])], _ownAvatars.IndexOf(_currentAvatarIndex));
    }

    /// The popup may be closed while she still types, so the name is checked here too.
    void StoreProfile()
    {
        ProfileIconItemView.SaveProfile(GetAvatar, GetColor);
        var profile = WendlowUserDataManager.UserProfileData;
        profile.ProfileAvatarIndex = _currentAvatarIndex;
        profile.ProfileColorIndex = _currentColorIndex;
        WendlowUserDataManager.UserName = IsName(_currentUsername) ? _currentUsername : _cachedUsername;
    }

    async Task PickAvatar()
    {
        SelectAvatarViewController.Init(_currentAvatarIndex);
        _currentAvatarIndex = await SelectAvatarViewController.Push(Stack, Token);
        ListOwnAvatars();
        ShowProfile();
    }

    async Task PickSouvenirs()
    {
        SelectSouvenirViewController.Init(_currentSouvenirIndex);
        _currentSouvenirIndex = await SelectSouvenirViewController.Push(Stack, Token);
        ShowProfile();
    }
}
