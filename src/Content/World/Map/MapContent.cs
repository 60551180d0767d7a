namespace Pallmere.Content.World;

/// <summary>Adds the world map, and the screens that show the progress on a stage.</summary>
internal static class MapContent
{
    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        hud.Screen("CompleteStagePopupView");
        hud.Screen("StageChallengeMainScreen");
        hud.Screen(nameof(StageMilestonesMainScreen));
        // A final reward can only be claimed on its own screen.
        hud.Element(nameof(StageMilestonesHUD)).On(HudStages.Exploration).When(() => content.Services.ZoneInfoService is var info
            && info.Stage.StageMilestones.GetFinalRewards(info.Player.Stage.CurrentStage).Count > 0);
        hud.Element("StageChallengeHUD").On(HudStages.Exploration)
            .When(() => content.Services.ZoneInfoService.Stage.StageChallenge.HasChallenges());
    }
}
