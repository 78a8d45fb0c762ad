/*
 * Builds chance cards and a spinner from fixed data; Sample.All finds the public methods by
 * reflection and titles them by name, while the private Chance stays a helper.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What comes up from the board.
static class BoardSamples
{
    public static Node2D ChanceGain() => Chance("You find a purse and bring it back.", 120);

    public static Node2D ChanceLoss() => Chance("Your umbrella turns inside out in the middle of the bridge. The new one has ducks on it, and the shop had only the large size.", -45);

    public static Node2D Spinner()
    {
        Terms.Add("en", GameContent.Shipped.Texts["en"]);
        Terms.Use("en");
        var view = new SimpleSpinnerView();
        view.Init([.. new[] { 45, 99, 10, 67, 83, 24, 58, 31 }.Select(cash => new Tallymar.CurrencyItem(cash, "Cash"))]);
        // The same prize as the first of the eight above.
        view.Celebrate(new Tallymar.CurrencyItem(45, "Cash"));
        return view;
    }

    static Node2D Chance(string text, int cash)
    {
        // Sample.Make has chosen a language before this; English takes its place, to match the
        // fixed text.
        Terms.Add("en", GameContent.Shipped.Texts["en"]);
        Terms.Use("en");
        var view = new ChanceCardView();
        view.Card.Init(text, new Tallymar.CurrencyItem(cash, "Cash"), Icons.Cash);
        return view;
    }
}
