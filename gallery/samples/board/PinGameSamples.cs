/*
 * Shows the flag game in the middle of a round, its two results and its rules. No game is running:
 * FlagGame writes texts, time and map marks straight into the view.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

static class PinGameSamples
{
    public static Node2D FlagGame()
    {
        var view = new PinGameView(new());
        view.Init(PinGameAssets.Countries);
        view.CountryName.Text = Terms.Get(view.GetCurrentCountry(0)!.Code);
        view.CorrectAnswersText.Text = Terms.Get("PinGame/PlaceFlag") + " 3/5";
        view.SetIqText(135, 135);
        view.SetStreakText(3, 5);
        view.TimerSlider.Value = 0.6f;
        // One country is marked as done and another highlighted, so both marks show at once. First
        // throws if an id is not in the list.
        view.MapMaterial.CompletedMasks[0] = PinGameAssets.Countries.First(it => it.Id == "DZ").MaskColor;
        view.Highlight(view.DropZonePool.First(it => it.Country.Id == "ZA"));
        return view;
    }

    public static Node2D FlagGameWon() => Result(won: true);

    public static Node2D FlagGameLost() => Result(won: false);

    /// The second page, which says what is paid.
    public static Node2D FlagGameRules()
    {
        var rules = new Assets().PinGame.HowToPlay;
        return new()
        {
            Tag = ViewLoader.ScreensTag,
            Children = [new OnShown(() =>
            {
                // Push is not awaited, yet the next line already looks for its view. It must
                // therefore be in the scene before Push first gives way.
                new FlowStack(Game.RunToken).Push(rules).Forget();
                Scene.First<HowToPlayView>()!.NextButton.Press();
            })],
        };
    }

    /// <summary>
    /// Won and lost differ in the flag and in the score, 180 or 85, while the prize is the same.
    /// </summary>
    static PinGameResultView Result(bool won)
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        var view = new PinGameResultView(assets.Items.RowVisuals);
        view.Show(won, won ? 180 : 85, [assets.Items.Cash.Create(1350)]);
        return view;
    }
}
