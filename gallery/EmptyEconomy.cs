using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery;

/// The game's item types without cities and without a journey. The player has what was kept on this machine, or what each type begins with.
static class EmptyEconomy
{
    public static (Assets Assets, ConfigEconomyInjector Injector) Make()
    {
        var assets = new Assets { Content = GameContent.Shipped };
        assets.MakeAll();
        var injector = assets.Items.MakeEconomy(new PlayerPrefsSaveData(), () => DateTime.UtcNow);
        injector.ResolveDependenciesAsync(default).GetAwaiter().GetResult();
        return (assets, injector);
    }
}
