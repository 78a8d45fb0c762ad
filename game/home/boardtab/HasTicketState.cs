namespace Wendlow;

/// Whether a ticket waits at the map, and whether the player chooses where it leads.
public enum HasTicketState
{
    None,
    Default,
    ChooseCity,
}
