using Pallmere.Content.Tests.Screens;

namespace Pallmere.Content.Tests;

public static class Program
{
    /// <summary>Runs the tests, or with "draw NAME FILE.png [1280x720]" draws one template with its samples.</summary>
    public static int Main(string[] args)
    {
        if (args is ["draw", var name, var file, ..])
            return TemplatePicture.Draw(name, file, args.ElementAtOrDefault(3) ?? "1280x720");
        return args.Contains("--server") || args.Contains("--internal-msbuild-node")
            ? Xunit.MicrosoftTestingPlatform.TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions).GetAwaiter().GetResult()
            : Xunit.Runner.InProc.SystemConsole.ConsoleRunner.Run(args).GetAwaiter().GetResult();
    }
}
