namespace Wendlow;

/// The tutorials go on where the player's document left them.
partial class GameEntryPointInjector
{
    const string OnboardingPage = "Onboarding";

    void StartTutorials()
    {
        var pages = WendlowManager.UserDataManager;
        assets.Tutorials.Onboardings.Init(pages.GetData<OnboardingData>(OnboardingPage), data => pages.SetData(data, OnboardingPage));
        foreach (var report in assets.Tutorials.Reports)
            report.Run(Game.RunToken).Forget();
    }
}
