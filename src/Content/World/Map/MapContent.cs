using Pallmere.Design;

namespace Pallmere.Content.World;

/// <summary>The world map, and the screens that tell how far a stage has come.</summary>
internal static class MapContent
{
    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        hud.Screen("CompleteStagePopupView");
        hud.Screen("StageChallengeMainScreen");
        hud.Element("StageChallengeHUD").On(HudStages.Exploration)
            .When(() => content.Services.ZoneInfoService.Stage.StageChallenge.HasChallenges());
    }
}
