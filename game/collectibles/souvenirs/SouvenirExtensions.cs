namespace Wendlow;

/// What the screens that tell of a souvenir have in common.
public static class SouvenirExtensions
{
    extension(SouvenirItemConfig souvenir)
    {
        public static int Worth => ScoreConfig.Current.ScorePerSouvenir;

        /// Fetches name and story in the player's language. Without an answer those that are known stay.
        public async Task LoadInfo()
        {
            if (await WendlowManager.DataManager.GetSouvenir(souvenir.Id) is { } record)
                souvenir.SetInfo(record.Name, record.Description);
        }
    }

    /// Shows the souvenir, and from now on whether she has it.
    public static void Follow(this SouvenirItemView view, SouvenirItemConfig souvenir, Economy economy, bool preAdded = false)
    {
        view.Init(economy, economy.GetFactory(souvenir.TypeName) ?? souvenir);
        view.Init(souvenir, preAdded);
    }
}
