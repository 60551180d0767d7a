/*
 * Checks the size of the picture into which the world is drawn and who receives it. Each row runs
 * a script in a small game window, where the service gets a viewport and limits and hands its
 * texture to cinematic cameras and registered views. Cameras that join later must get the same
 * texture, and stopping the service takes it from them.
 */
using Pallmere.Shared.Utils;

namespace Pallmere.Game.Tests;

public sealed class RenderTextureTests
{
    /// <summary>
    /// 2560 x 1440 at 0.4 would be 1024 x 576, so the lower limit of 1280 x 720 applies. 2400 is
    /// cut to 1920, and the height follows: 1080 * 1920 / 2400 = 864. A screen of 1000 x 600 is
    /// below the lower limit but isn't enlarged. A greatest width of 0 gives no picture.
    /// </summary>
    [Theory]
    [InlineData(2560, 1440, 0.4f, 1920, 1280, 720)]
    [InlineData(2400, 1080, 1, 1920, 1920, 864)]
    [InlineData(1000, 600, 1, 1920, 1000, 600)]
    [InlineData(1000, 600, 1, 0, 0, 0)]
    public void The_worlds_picture_follows_the_screen_within_its_limits(
        int screenX, int screenY, float scale, int widest, int expectedX, int expectedY)
    {
        // No row expects this value, so a script that never reaches the size fails the test.
        var size = (-1, -1);
        Robot.Play(() => GameHost.Run("Picture", static () => { }, 64, 64), Script);
        Assert.Equal((expectedX, expectedY), size);

        IEnumerator Script(Robot robot)
        {
            var references = new GameWorldReferenceService { MessageHub = Answers.Idle<IMessageHubService>() };
            references.Start();
            var service = new GameWorldRenderTextureService { GameWorldReferenceService = references };
            service.Start();
            var camera = new SceneObject("Film").Add<Camera>();
            references.AddCinematicCamera(camera);
            var screen = new Screen();
            service.Register(screen);
            service.SetViewportSize((screenX, screenY));
            service.SetResolutionLimits(widest, scale, (1280, 720));
            size = service.RenderSize;
            Assert.Same(service.RenderTexture, camera.Target);
            Assert.Same(service.RenderTexture, screen.Shown);
            // The comparison with true also holds for null, so it passes when there is no texture.
            Assert.NotEqual(true, service.RenderTexture?.Color.IsSmooth);
            Assert.Equal(widest > 0 ? "GameCameraDepthTexture" : null, service.DepthTexture?.Name);
            // The platform is shared by the whole process, so it is set back before the assertion,
            // which might throw.
            Platform.Current = PlatformKind.Browser;
            var isClamped = service.IsClamped;
            Platform.Current = PlatformKind.Desktop;
            Assert.Equal(screenX < widest, isClamped);

            var film = new SceneObject("Later film");
            var lateCamera = film.Add<Camera>();
            ComponentInstaller.Serve(type => type.IsInstanceOfType(service) ? service : references);
            film.Add(new ApplyGameCameraRenderTexture { Camera = lateCamera });
            yield return null;
            Assert.Same(service.RenderTexture, lateCamera.Target);
            Assert.Contains(lateCamera, references.CinematicCameras);
            film.DestroyNow();
            Assert.Equal([camera], references.CinematicCameras);

            service.Stop();
            Assert.Null(camera.Target);
            service.UnRegister(screen);
        }
    }

    private sealed class Screen : IGameWorldView
    {
        public RenderTarget? Shown { get; private set; }

        public void UpdateTexture(RenderTarget? texture) => Shown = texture;
    }
}
