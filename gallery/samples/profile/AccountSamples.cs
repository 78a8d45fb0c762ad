using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Consent, signing in, the choice between two journeys, and the newsletter.
static class AccountSamples
{
    public static Node2D ConsentQuestion() => new ConsentView();

    public static Node2D ConsentSwitches()
    {
        var view = new ConsentView { StatisticsToggle = { On = true }, CloseButton = { Active = true } };
        view.DetailedStateChanger.SetState(true);
        return view;
    }

    public static Node2D StandInLogin()
    {
        var view = new TestAccountView();
        view.Init(SocialConnectProviderType.Facebook);
        return view;
    }

    public static Node2D WhichJourney() => new SelectSessionView
    {
        LocalUsername = { Text = "Wilhelmina Wanderlust" },
        LocalCash = { Text = "1,250" },
        LocalCity = { Text = "Paris" },
        CloudUsername = { Text = "Bea" },
        CloudCash = { Text = "2,147,483,647" },
        CloudCity = { Text = Terms.Format("Progress/UnknownCity", 77) },
        Trouble = { Active = true },
    };

    public static Node2D WhichJourneyAsList()
    {
        var view = new SelectSessionView<WendlowUserData>(
            new ItemTypeConfig<SelectSessionItemView<WendlowUserData>>(nameof(WendlowUserData), () => new SelectSessionItemView<WendlowUserData>(Name)));
        var screen = new SelectSessionViewController<WendlowUserData, SelectSessionView<WendlowUserData>>();
        screen.Init(new WendlowUserData { Username = "Bea" }, "", SocialConnectProviderType.Facebook, null, null, null, () => new() { Username = "Anna" });
        screen.InitView(view);
        return view;

        static string Name(WendlowUserData player) => player.Username ?? "";
    }

    public static Node2D NewsletterWaiting()
    {
        var view = Newsletter();
        view.EmailInputField.Text = "anna@wendlow.example";
        view.AwaitsConfirmation = true;
        return view;
    }

    public static Node2D NewsletterConfirmed()
    {
        var view = Newsletter();
        view.ClaimableStateChanger.SetState(true);
        return view;
    }

    static NewsletterSignupView Newsletter()
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        var view = new NewsletterSignupView(assets.Items.RowVisuals);
        view.QuantityViewPool.Init(assets.Items.Dice.Create(50));
        return view;
    }
}
