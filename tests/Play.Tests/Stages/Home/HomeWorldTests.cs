/*
 * Runs the farm scene with a robot as its user and checks the camera, the outline under the
 * pointer and the memory used at rest. The script only measures and stores its results in captured
 * locals; most assertions follow once Robot.Play has returned.
 */
namespace Pallmere.Play.Tests;

public class HomeWorldTests
{
    [Fact]
    public void The_player_drags_zooms_and_points_at_the_farm_and_resting_costs_no_memory()
    {
        // The two values of -1 cannot pass their checks, so a script that stopped before measuring
        // would be noticed.
        var (allocated, dragged, zoomed, outlined, outlinedBehindScreen) = (-1L, 0f, 0f, 0, -1);
        Robot.Play(() => GameHost.Run("Farm", GameContent.Open, 640, 360), Script);
        Assert.Equal(0, allocated);
        Assert.True(dragged > 2, $"A drag over a third of the screen moved the camera by {dragged}.");
        Assert.InRange(zoomed, 0.5f, 0.95f);
        Assert.True(outlined > 0, "Nothing is outlined under the pointer.");
        Assert.Equal(0, outlinedBehindScreen);

        IEnumerator Script(Robot robot)
        {
            yield return robot.Until(static () => LoadedScenes.FindAll<GameCamera>().Count > 0);
            yield return robot.Frames(60);
            // Counts allocations of the current thread only; the sixty frames before let the
            // start-up work settle.
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 20; i++)
                yield return null;
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;

            Frame.IsDrawing = false;
            var camera = LoadedScenes.FindAll<GameCamera>()[0];
            var start = camera.BuildModeCursor;
            var roof = start + new Vector3(0, 3, 0);
            // Both cameras must project a point above the ground to the same height, or the
            // outline would be shifted against its building.
            Assert.Equal(camera.Camera.ToScreen(roof).Y, camera.BuildingHighlightCamera.ToScreen(roof).Y, 0.1f);
            robot.Press(400, 150);
            yield return null;
            // Ten moves of 20 pixels take the pointer from 400 to 200, about a third of the 640
            // pixels.
            for (var x = 380; x >= 200; x -= 20)
            {
                robot.Move(x, 150);
                yield return null;
            }

            dragged = Vector3.Distance(start, camera.BuildModeCursor);
            robot.Release(200, 150);
            var distance = camera.CurrentCameraDistance;
            robot.Wheel(320, 180, 2);
            yield return null;
            // A ratio below 1 means nearer: from a distance of 20 to 15 gives 0.75.
            zoomed = camera.CurrentCameraDistance / distance;

            // Somewhere on a line through the middle stands something to point at.
            for (var x = 20; x < 640 && outlined == 0; x += 20)
            {
                robot.Move(x, 190);
                yield return robot.Frames(2);
                outlined = CountOutlined();
            }

            var (screens, card) = (LoadedScenes.FindAll<CompositionRoot>()[0].MainInstaller.UiServiceWrapper, UiViewTypes.Get("Gazebo"));
            // The pointer stays where it found the outline, so only the opened screen can account
            // for its disappearance.
            screens.OpenUi(card);
            yield return robot.Until(() => screens.IsUiCurrentlyOpen(card));
            yield return robot.Frames(2);
            outlinedBehindScreen = CountOutlined();
        }

        static int CountOutlined() => LoadedScenes.FindAll<MeshRenderer>()
            .Count(static renderer => renderer.Material!.Values.GetInt(Material.StencilMaskProperty) == Material.OutlineStencil);
    }
}
