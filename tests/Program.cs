using Tests.Backend;

namespace Tests;

/// `KilledGameTests` starts this as a process of its own, since it is going to kill it. The arguments are `play FOLDER LIFE`.
static class Program
{
    static void Main(string[] arguments) => new TirelessPlayer(arguments[1], int.Parse(arguments[2])).Play();
}
