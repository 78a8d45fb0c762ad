namespace Vistrel;

/// A heading in the developer menu.
public class DevMenuHeaderItem(string title) : DevMenuItem
{
    public string Title => title;
}
