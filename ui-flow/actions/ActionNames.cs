namespace Vistrel;

/// The names by which flow paths mean actions. Tutorials, and buttons that lead to another screen, take theirs from here.
public static class ActionNames
{
    /// The payload of a step says which page, counted from 0.
    public const string SelectTab = "SelectTab";

    public const string Close = "Close";

    // The board, the locals and what lies over them.
    public const string RollDice = "RollDice";
    public const string Multiplier = "Multiplier";
    public const string PassButton = "PassButton";
    public const string ExperienceButton = "ExperienceButton";

    /// The payload of a step says which local, counted from 0.
    public const string HelpLocal = "HelpLocal";

    // The teams' page.
    public const string MembersTab = "MembersTab";
    public const string ChatTab = "ChatTab";
    public const string FindTab = "FindTab";
    public const string CreateTab = "CreateTab";

    // What the home screen opens when a path leads there, without a button.
    public const string CollectReceivedDice = "CollectReceivedDice";
    public const string PassBannerButton = "PassBannerButton";
    public const string SupportACreator = "SupportACreator";

    public static string OpenOffer(string typeName) => "OpenOffer_" + typeName;
}
