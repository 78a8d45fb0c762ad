using System.Globalization;

namespace Vistrel;

/// All tutorials of the game: gives them back their progress, stores what they report, and runs those that are not finished.
public sealed class Onboardings
{
    OnboardingData _onboardingData = new();
    Action<OnboardingData>? _onDataUpdated;

    /// In the order in which they run.
    public List<OnboardingScriptableObject> AllOnboardings { get; set; } = [];

    List<string> Entries => _onboardingData.SeenOnboardings ??= [];

    public void Init(OnboardingData data, Action<OnboardingData>? onDataUpdated)
    {
        _onboardingData = data;
        _onDataUpdated = onDataUpdated;
        foreach (var onboarding in AllOnboardings)
            onboarding.Init(index => Store(onboarding.Name, index), StoredIndex(onboarding.Name));
    }

    /// Each runs from its last save until it has to wait for the game. One that fails does not stop the others.
    public async Task Trigger(CancellationToken token)
    {
        foreach (var onboarding in AllOnboardings)
            if (!onboarding.Completed())
                await TutorialSafety.Run(() => onboarding.Run(token));
    }

    /// 0 when nothing readable is stored.
    public int StoredIndex(string name)
    {
        foreach (var entry in Entries)
            if (IsOf(name, entry) && int.TryParse(entry.AsSpan(name.Length + 1), CultureInfo.InvariantCulture, out var index) && index >= 0)
                return index;
        return 0;
    }

    /// The tutorial itself notices at the next start.
    public void ClearOnboarding(string name)
    {
        var index = Entries.FindIndex(entry => IsOf(name, entry));
        if (index < 0)
            return;
        Entries.RemoveAt(index);
        _onDataUpdated?.Invoke(_onboardingData);
    }

    /// With the colon, so that "Help" does not take what belongs to "HelpLocals".
    static bool IsOf(string name, string? entry) => entry?.StartsWith(name + ":", StringComparison.Ordinal) == true;

    void Store(string name, int index)
    {
        var entry = $"{name}:{index}";
        Log.Info("Tutorial saved: " + entry);
        for (var i = 0; i < Entries.Count; i++)
            if (IsOf(name, Entries[i]))
                Entries[i] = entry;
        if (!Entries.Contains(entry))
            Entries.Add(entry);
        _onDataUpdated?.Invoke(_onboardingData);
    }
}
