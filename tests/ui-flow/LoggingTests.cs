/*
 * Checks the way of a log line: from OlvixLogger or Log into the LogsCache, from there to the
 * console's text, and through LogFile to disk. It also covers DropoutStack, a stack of fixed
 * capacity that forgets its oldest element. The loop is created before each test and disposed of
 * after it.
 */
namespace Tests.UiFlow;

public sealed class LoggingTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Lines_carry_their_tags_and_those_for_developers_wait_for_them()
    {
        var board = new Node { Name = "Board" };
        OlvixLogger.LogMessage("plain");
        // Developer mode is still off, so this line and the exception after it are dropped for
        // good. Turning the mode on later does not bring them back.
        OlvixLogger.LogMessage("secret", onlyOnDev: true);
        OlvixLogger.LogException(new IOException("secret"), onlyOnDev: true);
        OlvixLogger.SetDevMode(true);
        OlvixLogger.LogMessage("tagged", onlyOnDev: true, board, "A", "B");
        OlvixLogger.LogWarning("many");
        OlvixLogger.LogError("Player is not part of a team", customTags: "TeamsManager");
        OlvixLogger.LogException(new IOException("full"));
        // Tags stand in the order level, node name, custom tags. A line without tags keeps the
        // space that would follow them, and an exception is its bare message. The warning is not
        // in the cache.
        Assert.Equal([" plain", "[DevMsg][Board][A][B] tagged", "[Error][TeamsManager] Player is not part of a team", "full"], Messages());
        Assert.StartsWith("TYPE: Exception \n\nMESSAGE:\n full \n\nSTACK TRACE:\n System.IO.IOException", OlvixLogger.LogsCache[^1].ToString());
    }

    [Fact]
    public void The_console_shows_the_last_hundred_lines_cut_to_length()
    {
        OlvixLogger.LogMessage("first");
        Log.Info(new string('a', 161));
        // With these 99 there are 101 lines, so "first" falls out and the long line becomes number
        // 0.
        for (var i = 0; i < 99; i++)
            Log.Info("line");
        var console = new OlvixLoggerUIProvider();
        Assert.Equal(100, console.LogsCache.Count);
        // 161 letters are one too many: 160 stay and three dots follow.
        Assert.Equal(new string('a', 160) + "...", console.GetLogBoxContent(console.LogsCache[0]));
        Assert.Equal("line", console.GetLogBoxContent(console.LogsCache[1]));
    }

    [Fact]
    public void A_full_stack_drops_its_oldest_element()
    {
        var stack = new DropoutStack<int>(3);
        foreach (var number in (int[])[1, 2, 3, 4])
            stack.Push(number);
        // The stack is read from the newest to the oldest, and GetItem counts the same way: 0 is
        // 4, 1 is 3, 2 is 2.
        Assert.Equal([4, 3, 2], stack);
        Assert.Equal(2, stack.GetItem(2));
        Assert.Throws<InvalidOperationException>(() => stack.GetItem(3));
        Assert.Equal([4, 3, 2], new[] { stack.Pop(), stack.Pop(), stack.Pop() });
        Assert.Throws<InvalidOperationException>(() => stack.Pop());
        // A capacity of 0 still leaves room for one element.
        var single = new DropoutStack<int>(0);
        single.Push(1);
        Assert.Equal(1, single.Peek());
    }

    [Fact]
    public void The_log_is_kept_on_disk_as_it_was_written()
    {
        // The file is disposed of before it is read, so what was written has reached the disk.
        using (new LogFile())
            Log.Error("A {strange} text", new IOException("full"), "Shop");
        var text = File.ReadAllText(Directory.GetFiles(Files.Data, "*.log", SearchOption.AllDirectories).Single());
        // The braces must survive: the message is text here, not a template to fill.
        Assert.Contains("ERR Shop: A {strange} text", text);
        Assert.Contains("System.IO.IOException: full", text);
    }

    static IEnumerable<string> Messages() => OlvixLogger.LogsCache.Select(line => line.Msg);
}
