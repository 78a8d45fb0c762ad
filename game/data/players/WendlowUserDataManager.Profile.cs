namespace Wendlow;

/// What others see of the player.
partial class WendlowUserDataManager
{
    public static string UserName
    {
        get => Data.Username ?? "";
        set => Change(it => it.Username = value);
    }
}
