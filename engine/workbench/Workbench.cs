namespace Velundra.Engine;

/// <summary>The tools behind ./dev, as options of the program itself: they see each scene just as a child does.</summary>
public static class Workbench
{
    /// <param name="begin">Makes the engine ready and asks for the scene of that name.</param>
    /// <returns>The program's exit code.</returns>
    public static int Run(string[] args, Action<string?> begin)
    {
        try
        {
            return args switch
            {
                ["--shot", var scene, var file, .. var options] => Shot.Take(scene, file, options, begin),
                ["--bench", .. var scenes] => Bench.Run(scenes),
                [Bench.Start, var scene] => Bench.MeasureStart(scene, begin),
                [Bench.Open, var scene] => Bench.MeasureOpening(scene, begin),
                [Bench.Crowd] => Bench.MeasureCrowd(begin),
                _ => throw new ArgumentException($"The program has no option {string.Join(' ', args)}."),
            };
        }
        catch (Exception problem) when (problem is ArgumentException or FormatException or NoWindowException or IOException)
        {
            Console.Error.WriteLine(problem.Message);
            return 2;
        }
    }
}
