/*
 * Holds the title of a header row, fixed at construction.
 */
namespace Vistrel;

public class DevMenuHeaderItem(string title) : DevMenuItem
{
    public string Title => title;
}
