namespace Wendlow;

/// Lets the player set the volumes, change her name, and begin the game anew.
public sealed class SettingsViewController : ManagedViewController<SettingsView>
{
    public SettingsViewController() => ViewLoader = ViewLoader.Template(() => new SettingsView());

    public ConfirmViewController RestartDialog { get; set; } = null!;

    public override void InitView(SettingsView view)
    {
        view.NameField.Text = WendlowUserDataManager.UserName;
        view.Music.Value = Share(AudioManager.Instance.MusicVolume);
        view.Sounds.Value = Share(AudioManager.Instance.EffectsVolume);
        view.BatterySaver.On = SettingsData.IsBatterySaverEnabled;
    }

    protected override async Task InternalPush(FlowStack stack, SettingsView view, CancellationToken token)
    {
        view.NameField.Left += Rename;
        view.Music.Changed += SetMusic;
        view.Sounds.Changed += SetSounds;
        view.BatterySaver.Changed += SaveBattery;
        try
        {
            await RunActions(actions =>
            {
                actions.Add("Restart", view.RestartButton.OnClickAsync, () => AskForRestart(stack));
                actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            });
        }
        finally
        {
            view.NameField.Leave();
            view.NameField.Left -= Rename;
            view.Music.Changed -= SetMusic;
            view.Sounds.Changed -= SetSounds;
            view.BatterySaver.Changed -= SaveBattery;
        }
    }

    static void Rename(string name)
    {
        if (name.Trim() is { Length: >= 3 } wanted)
            WendlowUserDataManager.UserName = wanted;
    }

    static void SaveBattery(bool on) => SettingsData.IsBatterySaverEnabled = on;

    static void SetMusic(float share) => AudioManager.Instance.MusicVolume = Decibels(share);

    static void SetSounds(float share) => AudioManager.Instance.EffectsVolume = Decibels(share);

    // Half the way sounds half as loud, which is ten decibels less.
    static float Decibels(float share) => share <= 0 ? Mixer.Silence : Math.Max(Mixer.Silence, 33.2f * MathF.Log10(share));

    static float Share(float decibels) => decibels <= Mixer.Silence ? 0 : MathF.Pow(10, decibels / 33.2f);

    async Task AskForRestart(FlowStack stack)
    {
        RestartDialog.Init(Terms.Get("Settings/RestartTitle"), Terms.Get("Settings/RestartMessage"), Terms.Get("Yes"), Terms.Get("No"));
        if (await stack.Push(RestartDialog))
            stack.CloseStack(restart: true);
    }
}
