namespace Wendlow;

/// Sound, battery and language; the player's id, and the end of her account.
public sealed class UserSettingsViewController : ManagedViewController<UserSettingsView>
{
    /// Seconds that the save before a change of language may take.
    const float Patience = 3;

    /// What she had chosen when she switched it off. The switches themselves know only full loudness.
    float _music = 1, _sounds = 1;

    public UserSettingsViewController() => ViewLoader = ViewLoader.Template(() => new UserSettingsView());

    public IReadOnlyList<string> LanguageCodes { get; private set; } = [];

    public IReadOnlyList<Picture?> LanguageSprites => [.. LanguageCodes.Select(Languages.FlagOf)];

    public FlowStackHandle FlowStackHandle { get; set; } = null!;

    public override void InitView(UserSettingsView view)
    {
        ShowVolumes(view);
        LanguageCodes = Languages.Offered(GameContent.Shipped);
        view.HapticToggle.On = SettingsData.IsHapticEnabled;
        view.BatteryToggle.On = SettingsData.IsBatterySaverEnabled;
        view.LanguageItemViewPool.SetForEach(LanguageCodes.Zip(LanguageSprites), (language, button) =>
            button.Init(Languages.NameOf(language.First), language.Second, language.First == Terms.Language));
        view.IdParamsManager.SetParameter("Param", WendlowUserDataManager.PlayerID);
        view.DeleteAccountStateChanger.SetState(false);
        view.EmailInputField.Text = "";
        view.MusicSlider.Changed += SetMusic;
        view.SfxSlider.Changed += SetSounds;
        // The switches are no actions, since they also move while the screen waits for the service.
        foreach (var toggle in TogglesOf(view))
            toggle.Changed += StoreToggles;
    }

    public void CopyId() => View.CopyIdButton.Copy(WendlowUserDataManager.PlayerID);

    /// The next start says that the account is gone, and makes no new one before she wants it.
    public Task DeleteAccount() => ShowWaiting(WendlowUserDataManager.BetweenSaves(RequestDeletion));

    async Task RequestDeletion()
    {
        var deleted = false;
        try
        {
            // Where the answer has got lost, the account may be gone all the same, and the second one says so.
            deleted = await Ask() || await Ask();
        }
        finally
        {
            if (!deleted && !IsClosing)
                View.ConfirmDeleteAccountButton.Explain(Terms.Get("Settings/DeleteFailed"), scale: 1);
        }
        if (!deleted)
            return;
        // This ends all saving, which would bring the player back.
        WendlowUserDataManager.PlayerID = null;
        PushManager.CancelAll();
        Preferences.Player.Clear();
        Preferences.Player.Save();
        // The keys of test accounts are kept: they stand for accounts elsewhere, which may lead to other journeys.
        var accounts = Enum.GetValues<SocialConnectProviderType>().Select(TestAccountViewController.KeyOf).ToDictionary(name => name, Preferences.Device.Text);
        Preferences.Device.Clear();
        // The new start keeps her language.
        Languages.Remember(Terms.Language);
        foreach (var (name, key) in accounts)
            Preferences.Device.Set(name, key);
        Preferences.Device.Set(GameEntryPointInjector.AccountDeletedKey, 1);
        Preferences.Device.Save();
        FlowStackHandle.FlowStack?.CloseStack(restart: true);

        // An answer must be acted on, even if the screen has been closed meanwhile. The game's own service ignores the mail address.
        async Task<bool> Ask() => KolvaneTrackingController.Instance?.KolvaneAnalytics is { } analytics
            && await analytics.RequestAccountDeletion(OlvixApi.PlayerID, View.EmailInputField.Text, Game.RunToken);
    }

    public override Task InternalPush(FlowStack stack, UserSettingsView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        actions.Add(new FlowAction(view.DeleteAccountButton.OnClickAsync, () => view.DeleteAccountStateChanger.SetStateAnimated(true, view)));
        actions.Add(new FlowAction(view.DeclineDeleteAccountButton.OnClickAsync, () => view.DeleteAccountStateChanger.SetStateAnimated(false, view)));
        actions.Add(new FlowAction(view.ConfirmDeleteAccountButton.OnClickAsync, DeleteAccount));
        actions.Add(new FlowAction(view.ConsentButton.OnClickAsync, OlvixConsent.Instance.Manage));
        actions.Add(new FlowAction(view.CopyIdButton.OnClickAsync, CopyId));
        foreach (var (code, button) in LanguageCodes.Zip(view.LanguageItemViewPool.GetItemViews()))
            actions.Add(new FlowAction(button.OnClickAsync, () => SelectLanguage(code, button)));
    });

    protected override void TeardownView(UserSettingsView view)
    {
        view.MusicSlider.Changed -= SetMusic;
        view.SfxSlider.Changed -= SetSounds;
        foreach (var toggle in TogglesOf(view))
            toggle.Changed -= StoreToggles;
    }

    static Toggle[] TogglesOf(UserSettingsView view) => [view.SfxToggle, view.MusicToggle, view.BatteryToggle, view.HapticToggle];

    static float ChosenOr(float before, SlideBar slider) => slider.Value > 0 ? slider.Value : before;

    static void ShowVolumes(UserSettingsView view)
    {
        view.SfxToggle.On = !SettingsData.IsSfxMuted;
        view.MusicToggle.On = !SettingsData.IsMusicMuted;
        view.SfxSlider.Value = Mixer.Loudness(AudioManager.Instance.EffectsVolume);
        view.MusicSlider.Value = Mixer.Loudness(AudioManager.Instance.MusicVolume);
    }

    void StoreToggles(bool _)
    {
        (_sounds, _music) = (ChosenOr(_sounds, View.SfxSlider), ChosenOr(_music, View.MusicSlider));
        // `Is…Muted` takes true for "on", but reads true for "off".
        if (View.SfxToggle.On == SettingsData.IsSfxMuted)
        {
            SettingsData.IsSfxMuted = View.SfxToggle.On;
            if (View.SfxToggle.On)
                AudioManager.Instance.EffectsVolume = Mixer.Decibels(_sounds);
        }
        if (View.MusicToggle.On == SettingsData.IsMusicMuted)
        {
            SettingsData.IsMusicMuted = View.MusicToggle.On;
            if (View.MusicToggle.On)
                AudioManager.Instance.MusicVolume = Mixer.Decibels(_music);
        }
        if (View.BatteryToggle.On != SettingsData.IsBatterySaverEnabled)
            SettingsData.IsBatterySaverEnabled = View.BatteryToggle.On;
        if (View.HapticToggle.On != SettingsData.IsHapticEnabled)
            SettingsData.IsHapticEnabled = View.HapticToggle.On;
        ShowVolumes(View);
    }

    void SetMusic(float share)
    {
        AudioManager.Instance.MusicVolume = Mixer.Decibels(share);
        View.MusicToggle.On = !SettingsData.IsMusicMuted;
    }

    void SetSounds(float share)
    {
        AudioManager.Instance.EffectsVolume = Mixer.Decibels(share);
        View.SfxToggle.On = !SettingsData.IsSfxMuted;
    }

    async Task ShowWaiting(Task work)
    {
        var loading = View.Loading;
        loading.SetLoading(true);
        try
        {
            await work;
        }
        finally
        {
            loading.SetLoading(false);
        }
    }

    /// A restart drops whatever the service does not have, so there is none before it has everything.
    async Task SelectLanguage(string code, Button button)
    {
        var saving = WendlowUserDataManager.SaveToBackend(true);
        await ShowWaiting(saving.Settled().Within(Patience));
        if (saving is not { IsCompletedSuccessfully: true, Result: true })
        {
            button.Explain(Terms.Get("Settings/NotSaved"), scale: 1);
            return;
        }
        Languages.Choose(code);
        FlowStackHandle.FlowStack?.CloseStack(restart: true);
    }
}
