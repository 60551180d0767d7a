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
        hud.Screen(nameof(StageMilestonesMainScreen));
        // Only its screen can claim a final reward.
        hud.Element(nameof(StageMilestonesHUD)).On(HudStages.Exploration).When(() => content.Services.ZoneInfoService is var info
            && info.Stage.StageMilestones.GetFinalRewards(info.Player.Stage.CurrentStage).Count > 0);
        hud.Element("StageChallengeHUD").On(HudStages.Exploration)
            .When(() => content.Services.ZoneInfoService.Stage.StageChallenge.HasChallenges());
    }
}
