namespace Wendlow;

/// Small choices of the player, and what she has been shown.
partial class WendlowUserDataManager
{
    public static int DiceLuckyNumber
    {
        get => Data.DiceLuckyNumber;
        set => Change(it => it.DiceLuckyNumber = value);
    }

    public static bool FreeSpinWaits
    {
        get => Data.FreeSpinWaits;
        set => Change(it => it.FreeSpinWaits = value);
    }

    public static bool SeenPiggyBankOnboarding
    {
        get => Data.PiggyBankOnboarding;
        set => Change(it => it.PiggyBankOnboarding = value);
    }

    public static bool SeenChooseDestinationOnboarding
    {
        get => Data.ChooseDestinationOnboarding;
        set => Change(it => it.ChooseDestinationOnboarding = value);
    }

    public static bool SeenAppReview
    {
        get => Data.SeenAppReviewPopup;
        set => Change(it => it.SeenAppReviewPopup = value);
    }

    public static string? DiverCreatorCode
    {
        get => Data.DiverCreatorCode;
        set => Change(it => it.DiverCreatorCode = value);
    }

    public static string? DiverCreatorName
    {
        get => Data.DiverCreatorName;
        set => Change(it => it.DiverCreatorName = value);
    }

    /// On: from the next start on the creators' service is told that this is only a test.
    public static bool DiverSandbox
    {
        get => Data.UseDiverSandbox;
        set => Change(it => it.UseDiverSandbox = value);
    }

    /// Stored at once, like the developers' economy: a restart usually follows.
    public static bool DevMode
    {
        get => HasDevMode;
        set
        {
            Data.UseDevMode = value;
            Save().Forget();
        }
    }

    public static bool DevEconomy
    {
        get => Data.UseDevEconomy;
        set
        {
            Data.UseDevEconomy = value;
            Save().Forget();
        }
    }
}
