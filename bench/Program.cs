// Says what a frame, a request or an item costs: name, median and 95th percentile in milliseconds, bytes allocated each time, with tabs between.
// `dotnet run -c Release --project bench -- rows` measures only what has this word in its name.

// The id of the game itself: what it keeps on this machine is named after it, and it has to find the journeys that are made here.
App.Id = "wendlow";

var word = args.FirstOrDefault() ?? "";
foreach (var measurement in Measurement.All().Where(it => it.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    Console.WriteLine(measurement.Measure().Line(measurement.Name));
