namespace Wendlow;

/// Everything that is remembered of a player. The members' names are stored and never change. Dates are Unix seconds.
/// A feature adds its own members in a part of this class in its folder. A few, such as `InvitedFriends`, are not filled today.
public partial class WendlowUserData : BaseUserData
{
    public bool IsInitialized { get; set; }

    /// True until the traveller has got what she starts with and has arrived in her first city.
    public bool WasFirstStart { get; set; }

    public long UserCreated { get; set; }
    public int InvitedFriends { get; set; }

    public string? Username { get; set; }
    public bool CountryCodeSet { get; set; }
    public string? CurrentLanguage { get; set; }
    public string? FacebookName { get; set; }
    public ProfileData UserProfileData { get; set; } = new();

    /// 0 for the newest of her cities.
    public int CurrentCityId { get; set; }

    public JourneyData CurrentJourney { get; set; } = new();

    public int CityQuestionsAnswered { get; set; }

    /// In duels and raids. These don't move on the turns in which harder questions come.
    public int RivalQuestionsAnswered { get; set; }

    public Dictionary<int, bool> CityCompletedOnboardingQuestions { get; set; } = [];
    public WendlowDailyStreakData? DailyStreakData { get; set; }
    /// The jobs that a city's newspaper leaves out. A list is dropped when too few other jobs are left to offer.
    public Dictionary<long, List<long>>? CityCompletedJobs { get; set; }

    /// How likely each job is to stand in the newspaper, and in which city's.
    public List<WendlowNewspaperJobWeight>? NewspaperJobWeights { get; set; }
    public int NewspaperCityId { get; set; }

    /// The pages of everything that is counted or collected, by their names. Who wants to read one asks `WendlowManager.UserDataManager`.
    public JObject? Currencies { get; set; }

    /// Her shields. The service reads here whether one of them stops a raid.
    public int Lifebuoys { get; set; }
    public List<string>? AttackedLocals { get; set; }
    public long LastAttacked { get; set; }
    public List<string>? RevengeUsers { get; set; }
    public List<WendlowBoardReportData>? BoardReports { get; set; }
    public Dictionary<string, List<string>>? KickedCityEventPlayers { get; set; }

    /// Which rewards have been collected: a flag for each step, under the key of what leads there.
    public Dictionary<string, List<bool>> CityKnowledgeLevelsClaimed { get; set; } = [];
    public Dictionary<string, Dictionary<string, List<bool>>> PassportRewardsClaimed { get; set; } = [];
    public Dictionary<string, List<bool>> SubGoalsClaimed { get; set; } = [];

    public long DailyResetDate { get; set; }
    public long WeeklyResetDate { get; set; }
    public DailyShortRewardUserData? DailyShortReward { get; set; }
    public int OfferwallSeed { get; set; }
    public List<string>? OfferwallClaims { get; set; }

    public int DiceMultiplierIndex { get; set; }

    /// -1 while none has been chosen.
    public int DiceLuckyNumber { get; set; } = -1;

    public long PurchasedPassExpiresAt { get; set; }
    public int PassId { get; set; }
    public Dictionary<string, int>? PassSeasons { get; set; }

    public int TrailmoorLeagueLevel { get; set; }
    public int TrailmoorLeagueSeasons { get; set; }
    public int TrailmoorLeagueBestScore { get; set; }

    [JsonProperty("joinedStarDestinations")] public List<JoinedStarDestination> JoinedStarDestinations { get; set; } = [];

    /// Of the far places: her team's best score, the tiles that she has passed, and how often her team has won.
    public int SDHighestScore { get; set; }
    public int SDTotalJump { get; set; }
    public int SDTotalKOTH { get; set; }

    /// When a team may be joined again, by its id.
    public Dictionary<string, long>? TeamCooldowns { get; set; }

    /// The great wheel owes her a spin.
    public bool FreeSpinWaits { get; set; }

    public List<long> SeenNewsIds { get; set; } = [];
    public List<long> DeletedNewsIds { get; set; } = [];
    public List<long> ClaimedNewsIds { get; set; } = [];

    public bool SeenIntroVideo { get; set; }
    public bool SeenAppReviewPopup { get; set; }
    public bool PiggyBankOnboarding { get; set; }
    public bool ChooseDestinationOnboarding { get; set; }

    public bool UseDevEconomy { get; set; }
    /// `Diver` stands for the creators whom players support by typing a code.
    public bool UseDiverSandbox { get; set; }
    public string? DiverCreatorCode { get; set; }
    public string? DiverCreatorName { get; set; }
}
