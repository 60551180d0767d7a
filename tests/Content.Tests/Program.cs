namespace Pallmere.Content.Tests;

public static class Program
{
    /// <summary>
    /// Runs the tests, or creates something for a person to look at: "models FILE.png [PATTERN]" and "icons FILE.png [PATTERN]" draw
    /// overviews, "draw NAME FILE.png [1280x720]" draws one template with sample data, "record NAME FILE.wav" writes one sound, and "stage
    /// NAME FILE.png [SEED]" draws the cells and areas of a stage, or of a rift with that theme.
    /// </summary>
    public static int Main(string[] args)
    {
        if (args is ["draw", var name, var file, ..])
            return TemplatePicture.Draw(name, file, args.ElementAtOrDefault(3) ?? "1280x720");
        if (args is ["models", var sheet, ..])
            return ModelSheet.Draw(sheet, args.ElementAtOrDefault(2) ?? "").Count;
        if (args is ["icons", var icons, ..])
            return IconSheet.Draw(icons, args.ElementAtOrDefault(2) ?? "");
        if (args is ["stage", var stage, var plan, ..])
            return StagePreview.Draw(stage, plan, int.Parse(args.ElementAtOrDefault(3) ?? "1"));
        if (args is ["record", var sound, var recording])
            return Recording.Write(sound, recording);
        return args.Contains("--server") || args.Contains("--internal-msbuild-node")
            ? Xunit.MicrosoftTestingPlatform.TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions).GetAwaiter().GetResult()
            : Xunit.Runner.InProc.SystemConsole.ConsoleRunner.Run(args).GetAwaiter().GetResult();
    }
}
