using Newtonsoft.Json.Linq;
using Wendlow;
using Wendlow.Content;

namespace Bench;

/// A player who has been to all cities, and is past the film and the tutorials. She stands in the first city again.
static class SeasonedTraveller
{
    static readonly string[] Tutorials = ["FirstRoll", "HelpLocals", "ShieldInfo", "Multiplier", "SpinWheel", "FirstTicket", "LevelsInfo"];

    /// Her journey begins anew, and is played until the home screen has opened.
    public static void ComeHome(GameLoop loop, Func<Task<Connection>> connect)
    {
        loop.Situation = () => $"On top: {OnTop}.";
        loop.Run(() => MakeJourney(connect));
        loop.Restart(() => FlowMain.Play(() =>
        {
            PrivacyChoice.Make(Purposes.All);
            return GameStart.Make(connect);
        }));
        loop.StepUntil(() => OnTop is HomeViewController);
    }

    public static object? OnTop => Scene.First<FlowMain>()?.FlowStackHandle.FlowStack?.CurrentViewController;

    static async Task MakeJourney(Func<Task<Connection>> connect)
    {
        await (await Game.Outside(connect())).InitPlayerData();
        var document = WendlowUserDataManager.Data;
        document.SeenIntroVideo = true;
        document.PiggyBankOnboarding = true;
        document.WasFirstStart = false;
        document.CurrentCityId = GameContent.Shipped.Cities[0].Id;
        document.CurrentJourney.CompletedBoards = [.. GameContent.Shipped.Cities.Select(city => new BoardSaveData { BoardId = city.Id })];
        // 10000 is stored for a tutorial that is finished.
        var seen = new OnboardingData { SeenOnboardings = [.. Tutorials.Select(name => name + ":10000")] };
        (document.Currencies ??= [])["Onboarding"] = JObject.FromObject(seen);
        await WendlowUserDataManager.SaveToBackend(true);
    }
}
