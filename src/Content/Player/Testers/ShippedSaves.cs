using System.Text;
using Pallmere.Design;
using Pallmere.Pipeline;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Content.Player;

/// <summary>
/// Creates the saves for testers on request. Each begins with a new game and completes the quests until one leads to the stage of the save,
/// so they always match the current design. Of everything that the quests require, only the landmarks are built.
/// </summary>
internal static class ShippedSaves
{
    private static readonly EntityId[] Stages = [Places.HazelGap, Places.Chalkstep, Places.ReedlightFen, Places.BellwetherTop];

    // The levels that a player usually has at the beginning of each stage. The quests alone give less experience.
    private static readonly int[] Levels = [5, 9, 13, 17];

    public static void AddTo()
    {
        foreach (var (index, stage) in Stages.Index())
        {
            var name = $"before_stage_{index + 1}";
            BuiltInResources.Add(
                ZoneActionFilePersistenceService.IncludedSavesFolder + name,
                () => new TextAsset(name, Encoding.UTF8.GetBytes(SerializeObject(Before(stage, Levels[index])))));
        }
    }

    private static ZoneStateContainer Before(EntityId goal, int level)
    {
        var state = NewGameDocuments.Read();
        var earlier = Stages.TakeWhile(stage => stage != goal).ToList();
        var game = NewGameDocuments.Simulate(state, earlier);

        for (var goesOn = true; goesOn && !IsSentTo(game, goal);)
            Do(() => goesOn = CompleteNextQuest(game) || VisitNextStage(game, earlier) || RiseALevel(game));

        Do(() => game.StageLogic.VisitStage(HomeStage, checkRequirements: false));
        foreach (var stage in earlier)
            Do(() => RaiseLandmark(game, stage, levelsLeft: 0));
        Do(() => RaiseLandmark(game, goal, levelsLeft: 1));
        for (var goesOn = true; goesOn && game.LevelXpLogic.Level < level;)
            Do(() => goesOn = RiseALevel(game));

        ClearAwayNews(state.Player);
        return state;

        void Do(Action step) => game.ExecuteZoneAction(new SetUpAction(_ => step()) { ExecutionTime = Time.UtcNow });
    }

    private static bool IsSentTo(ZoneSimulation game, EntityId stage) => game.Quests.GetAllConditions().Any(goal =>
        game.Quests.GetConditionInfo(goal) is IZoneActionPerformedConditionInfo deed
        && deed.GetActionType(goal) == Key.QuestActionSwitchStage && deed.GetStageId(goal) == stage);

    private static bool CompleteNextQuest(ZoneSimulation game)
    {
        var quest = game.Quests.GetAllActiveQuests(sort: true, excludeHidden: false).FirstOrDefault();
        if (quest.IsValid)
            game.Quests.CheatCompleteQuest(quest);
        return quest.IsValid;
    }

    private static bool VisitNextStage(ZoneSimulation game, List<EntityId> stages)
    {
        var stage = stages.Find(stage => !game.IsStageContainerLoaded(stage) && game.StageLogic.IsStageUnlocked(stage));
        if (stage.IsInvalid)
            return false;

        game.GetStateContainer().Stages.Add(NewGameDocuments.ReadStage(stage));
        game.ClearCaches();
        game.StageLogic.VisitStage(stage, checkRequirements: false);
        return true;
    }

    /// <summary>
    /// Upgrades a landmark. It adds a producer to the merge board, and the stage that it unlocks ends with its last level.
    /// </summary>
    private static void RaiseLandmark(ZoneSimulation game, EntityId stage, int levelsLeft)
    {
        var landmarks = game.VisualProgressionBuildingLogic;
        var landmark = landmarks.GetProgressionBuilding(stage);
        while (landmarks.GetLevel(landmark) + levelsLeft < landmarks.GetMaxLevel(landmark))
        {
            foreach (var cost in landmarks.GetNextStepCost(landmark))
                game.ItemLogic.Add(cost, HomeStage);

            if (landmarks.GetLevel(landmark) == 0)
            {
                landmarks.Unlock(landmark);
                continue;
            }

            landmarks.ScheduleCompleteStep(landmark);
            landmarks.HandleNextScheduledStep();
        }
    }

    private static bool RiseALevel(ZoneSimulation game)
    {
        var levels = game.LevelXpLogic;
        var before = game.LevelXpLogic.Level;
        levels.IncreaseXp(Math.Max(1, levels.XpToNextLevel - levels.Xp));
        return levels.Level > before;
    }

    private static void ClearAwayNews(ZonePlayerState player)
    {
        player.ScheduledDialogs?.Clear();
        player.NewCinematics?.Clear();
        player.UnconfirmedLevelUps?.Clear();
    }
}
