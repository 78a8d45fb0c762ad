using Tests.Backend;

namespace Tests;

/// What a test runs as a process of its own, because it is going to kill it: `play FOLDER LIFE`.
static class Program
{
    static void Main(string[] arguments) => new TirelessPlayer(arguments[1], int.Parse(arguments[2])).Play();
}
