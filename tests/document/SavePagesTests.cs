/*
 * Checks the pages that SavePages holds beside the player's document. Values given to SetData stay
 * live objects until CopyToDocument writes them into the document's Currencies, and GetData reads
 * them back from either place. The second constructor argument is called on changes, which the
 * tests count.
 */
using Newtonsoft.Json.Linq;
using Wendlow;

namespace Tests.Document;

/// Small records inside the player's document.
public class SavePagesTests
{
    readonly WendlowUserData _document = new();
    readonly SavePages _pages;
    int _changes;

    public SavePagesTests() => _pages = new(() => _document, () => _changes++);

    [Fact]
    public void A_page_is_written_as_it_is_when_the_document_is_stored()
    {
        var quests = new List<int> { 1 };
        _pages.SetData(quests, "quests");
        _pages.SetData(5, "place");
        // The list is changed after it was handed over. Each copy must write its present content,
        // replacing the earlier page and not appending to it.
        quests.Add(2);
        _pages.CopyToDocument();
        quests.Add(3);
        _pages.CopyToDocument();

        Assert.Equal("""{"quests":[1,2,3],"place":5}""", Json.Write(_document.Currencies));
        Assert.Equal(3, (int)_document.Currencies!["quests"]![2]!);
        Assert.Same(quests, _pages.GetData<List<int>>("quests"));
    }

    [Fact]
    public void What_was_never_written_reads_as_something_new()
    {
        _document.Currencies = new() { ["place"] = "3", ["list"] = new JArray(4) };

        Assert.Equal((0, null), (_pages.GetData<int>("x"), _pages.GetData<string?>("x")));
        Assert.Empty(_pages.GetData<List<int>>("x"));
        Assert.Equal("3", _pages.GetData<string?>("place"));
        Assert.Equal([4], _pages.GetData<List<int>>("list"));
        // A list read from the document is built anew each time, so changing it reaches no page
        // until it is given to SetData.
        Assert.NotSame(_pages.GetData<List<int>>("list"), _pages.GetData<List<int>>("list"));
        Assert.Equal(0, _changes);
    }

    [Fact]
    public void Removed_pages_do_not_come_back()
    {
        _pages.SetData(1, "a");
        _pages.SetData(2, "b");
        _pages.CopyToDocument();
        _pages.RemovePage("a");
        _pages.RemovePage("never there");
        _pages.CopyToDocument();
        Assert.Equal("""{"b":2}""", Json.Write(_document.Currencies));
        // Two pages set and one removed make three; removing an unknown page and copying add
        // nothing.
        Assert.Equal(3, _changes);

        _pages.Reset();
        _pages.CopyToDocument();
        Assert.Equal("{}", Json.Write(_document.Currencies));
        Assert.Equal(0, _pages.GetData<int>("b"));
    }
}
