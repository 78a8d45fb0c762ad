namespace Wendlow;

partial class GameEntryPointInjector
{
    /// These souvenirs count towards the score, as those of the cities do.
    async Task AddSpecialSouvenirs()
    {
        var list = assets.Collectibles.SpecialSouvenirList;
        // The screens take the pictures from `WendlowManager.TempImageCache`.
        list.Init(await WendlowManager.DataManager.GetSpecialSouvenirs(), imageCache: null);
        WendlowUserDataManager.SetSpecialSouvenirItemConfigs(list.GetSouvenirItems());
        EconomyInjector.AddItemConfigs(list.GetItems(), list.GetVisualConfigs());
    }
}
