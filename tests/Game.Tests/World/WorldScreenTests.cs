namespace Pallmere.Game.Tests;

public sealed class WorldScreenTests : ScreenStage
{
    [Fact]
    public void The_screen_with_the_world_on_it_is_open_as_long_as_the_service_runs()
    {
        var references = new GameWorldReferenceService { MessageHub = Answers.Idle<IMessageHubService>() };
        references.Start();
        var view = Write("""<Screen view="EmptyPopup" layer="GameWorld" />""");
        var service = new GameWorldRenderTextureService { GameWorldReferenceService = references, UiService = Screens, GameWorldView = view };
        service.Start();
        for (var i = 0; i < 5; i++)
            Frame.Step();
        Assert.True(Screens.IsUiCurrentlyOpen(view));
        service.Stop();
        Assert.False(Screens.IsUiCurrentlyOpen(view));
    }
}
