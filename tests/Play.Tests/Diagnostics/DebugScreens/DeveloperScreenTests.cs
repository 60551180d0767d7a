/*
 * Drives the screens for developers with keys and clicks, and provokes a freeze to see how it is
 * reported. The first script toggles the statistics and network displays, then opens the graphics
 * screen, changes the camera, shadows and water there and finally loads the saved camera. The
 * second blocks the game until the watch service writes its file, lets the game recover and reads
 * the crash reports from disk. Both depend on the order of their steps, because the keys toggle
 * and the watch is switched off except during the freeze.
 */
using System.Text.RegularExpressions;
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Pallmere.Content.World;

namespace Pallmere.Play.Tests;

public sealed class DeveloperScreenTests
{
    [Fact]
    public void The_function_keys_show_statistics_graphics_switches_and_the_network()
    {
        Assert.SkipUnless(ApplicationHelper.IsDevelopmentBuild, "Only a development build has the keys.");
        Player.Play(UseScreens, new PlaySetup { IsInAlbum = false });
    }

    [Fact]
    public void A_freeze_is_in_the_crash_report_and_leaves_no_file() => Player.Play(Freeze, new PlaySetup
    {
        Configure = static services =>
        {
            // With certainty instead of chance, and with a limit of 200 milliseconds, the watch
            // notices the freeze of the test reliably and soon.
            services.AnrWatchService.RunAnrServiceProbability = 1;
            services.AnrWatchService.WatchThreadMillisecondsTimeout = 200;
            // While a video is running, a delay on a busy machine isn't reported.
            services.AnrWatchService.SetAdvertisementRunningStatus(true);
        },
    });

    private static IEnumerator UseScreens(Player player)
    {
        player.Robot.Hit(KeyCode.F3);
        yield return player.UntilOpen<GameStatsView>();
        player.Publish(new RestartGameAction());
        // The HUD is still open when the restart is requested. Without this wait, the next one
        // could end at once on the old HUD.
        yield return player.Until(() => !player.IsInMainHud);
        yield return player.UntilMainHud();
        // The statistics have survived the restart, so the same key now closes them.
        player.Robot.Hit(KeyCode.F3);
        yield return player.UntilClosed<GameStatsView>();
        player.Robot.Hit(KeyCode.F3);
        player.Robot.Hit(KeyCode.F5);
        yield return player.UntilOpen<GameStatsView>();
        yield return player.Click<GameStatsView>(nameof(GameStatsView.OpenListButton));
        yield return player.Wait(0.2f);
        // The switch is found by its label, and Single fails if the label is missing or appears
        // twice. This metric is the last one in the text expected below.
        yield return player.Click(player.Screen<GameStatsView>().Switches.SpawnedItems.Cast<ProfilerMetricSwitch>()
            .Single(static line => line.NameText.Text == "Cam Render Tex").Toggle);
        yield return player.Picture("statistics-list");
        yield return player.Click<GameStatsView>(nameof(GameStatsView.OpenListButton));
        // The pattern below asks for at least ten draw calls and a texture size, so frames are
        // really drawn while these numbers are gathered.
        Frame.IsDrawing = true;
        yield return player.Wait(0.4f);
        yield return player.Picture("statistics");
        Assert.Matches(
            @"^FPS: 30 \(CPU \d+ms / GPU \d+ms\) \| DrawCalls: [1-9]\d+ \| SetPassCalls: [1-9]\d* \| Triangles: [1-9][\d.]+k \| Total Used Mem: [\d.]+gb"
            + @" \| Cam Render Tex: [1-9]\d+x[1-9]\d+px$",
            Regex.Replace(player.Screen<GameStatsView>().StatsText.Text, "<.*?>", ""));
        Assert.Contains("Offline", player.Screen<NetworkStatusScreen>().NetworkText.Text, StringComparison.OrdinalIgnoreCase);
        Frame.IsDrawing = false;
        player.Robot.Hit(KeyCode.F3);
        player.Robot.Hit(KeyCode.F5);
        player.Robot.Hit(KeyCode.F4);
        yield return player.UntilOpen<GfxDebugScreen>();
        Assert.False(player.IsOpen<GameStatsView>());

        var screen = player.Screen<GfxDebugScreen>();
        var camera = player.Services.GameWorldReferenceService.GameCamera!;
        // These values are read before anything is changed. The second slot saves the same view,
        // and loading it at the end must restore exactly them.
        var focus = camera.BuildModeCursor;
        var distance = camera.CurrentCameraDistance;
        yield return player.Click(screen.SaveButtons[1]);
        yield return player.Click(screen.InputGetButton);
        // The cast drops the fraction, because the text is compared literally afterwards: a focus
        // at 30.7 gives "8".
        screen.Inputs[0].Text = $"{(int)focus.X - 22}";
        screen.Inputs[3].Text = "40";
        yield return player.Click(screen.InputCommitButton);
        yield return player.Click(screen.Shadows);
        yield return player.Click(screen.Water);
        yield return player.Wait(1.1f);
        yield return player.Picture("graphics-screen");
        Assert.Equal(($"{(int)focus.X - 22}", "40"), (screen.CurrentValues[0].Text, screen.CurrentValues[3].Text));
        Assert.Equal((LightShadows.None, false, false), (Lighting.Sun!.Shadows, screen.Shadows.IsOn, screen.Water.IsOn));
        var waters = LoadedScenes.FindAll<MeshRenderer>().FindAll(static renderer => renderer.Material == Materials.Water);
        // Distinct reduces all waters to one answer. A single false means that there is water and
        // that the camera leaves out the layer of each; without any water the list would be empty
        // and the test would fail.
        Assert.Equal([false], waters.Select(water => Layers.Contains(camera.Camera.CullingMask, water.SceneObject.Layer)).Distinct());

        yield return player.Click(screen.LoadButtons[1]);
        Assert.Equal((focus, distance), (camera.BuildModeCursor, camera.CurrentCameraDistance));
    }

    private static IEnumerator Freeze(Player player)
    {
        player.Services.CrashtrackingLogService.Log("Before the freeze");
        player.Services.AnrWatchService.SetAdvertisementRunningStatus(false);
        // This wait is the freeze itself. It blocks the thread of the game instead of yielding, so
        // no frame can run until the file appears or 30 seconds have passed.
        Assert.True(SpinWait.SpinUntil(static () => File.Exists(AnrWatchService.AnrLogFilePath), TimeSpan.FromSeconds(30)));
        player.Services.AnrWatchService.SetAdvertisementRunningStatus(true);
        Thread.Sleep(100);
        // Now frames run again, and the file must disappear once the game has recovered.
        yield return player.Robot.UntilArrived(static () => !File.Exists(AnrWatchService.AnrLogFilePath));
        player.Robot.WarnOfLowMemory();
        yield return player.Wait(0.2f);

        CrashReports.Close();
        var report = Directory.GetFiles(CrashReports.Folder).SelectMany(File.ReadAllLines);
        // Exactly one line may match, so a freeze that is reported twice fails as well. The
        // message logged before the freeze must be part of that line.
        Assert.Single(report, static line => Regex.IsMatch(line, @"\[ANR\].*recovered after.*received: #### [^#]*Before the freeze"));
        Assert.Single(report, static line => line.Contains("LowMemoryException: Encountered low memory OS warning"));
    }
}
