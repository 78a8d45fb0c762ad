namespace Wendlow;

/// The pictures of what is in the city.
partial class CityConfig
{
    /// Most of them ship with the game and are there at once.
    public Task LoadContent() =>
        Task.WhenAll(new IEnumerable<ScriptableObjectItemConfig>[] { HelpCityPersonItemConfigs, SightItems, JobItemConfigs, SouvenirItemConfigs }
        .SelectMany(types => types).SelectMany(type => type.ItemVisualConfigs).Select(look => look.GetIconAsync(Game.RunToken)));
}
