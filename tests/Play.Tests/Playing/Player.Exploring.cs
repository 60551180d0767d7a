using Pallmere.Content.Startup;
using Pallmere.Design;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    /// <summary>What <see cref="Visit"/> has led to.</summary>
    public EntityId Visited { get; private set; }

    /// <summary>Travels to the first object of a type on the stages beyond home, takes the fog off it and looks at it.</summary>
    public IEnumerator Visit(ZoneTypeNames.Key type)
    {
        var (stage, placed) = (
            from id in (EntityId[])[StageC1S1, StageC1S2, StageC1S3, StageC1S4]
            from typed in DesignDocuments.ReadRecord<ZoneStageConfig>(DocumentNames.OfStageConfig(id)).ZoneTypeConfigs
            where typed.ZoneType == type
            select (id, typed.KeyId)).First();
        if (CurrentStage != stage)
            yield return Travel(stage);
        yield return Uncover(Visited = placed);
    }

    /// <summary>Spares the farmer the way through the fog.</summary>
    public IEnumerator StandBefore(EntityId placed)
    {
        var subject = ObjectOf(placed);
        var place = subject.Transform.Position - new Vector3(0, 0, subject.FootprintSize.Y / 2 + 0.45f);
        Arrange(game => game.UnveilLogic.UnveilGroupCascading(
            game.UnveilLogic.GetUnveilGroup(CurrentStage, new Cell((int)(place.X / Cell.WorldSize), (int)(place.Z / Cell.WorldSize))),
            game.GetCurrentActionExecutionTime()));
        yield return Wait(1);
        Services.InteractionQueueService.PlayerControlLayer.TeleportToPosition(place);
        yield return Wait(0.2f);
    }

    /// <summary>Reads, claims and confirms whatever comes up by itself in the next seconds.</summary>
    public IEnumerator Settle()
    {
        for (var quiet = 0; quiet < 3; quiet++)
        {
            yield return Wait(1.7f);
            var next = IsOpen<DialogScreenView>() ? ReadDialog()
                : IsOpen<RewardScreenView>() ? ClaimRewards()
                : IsOpen<LevelUpScreenView>() ? Click<LevelUpScreenView>("OkButton")
                : null;
            if (next == null)
                continue;
            yield return next;
            quiet = -1;
        }
    }

    public IEnumerator Uncover(EntityId placed)
    {
        var fog = Services.ZoneInfoService.Stage.UnveilInfo;
        if (!fog.IsEntityUnveiled(placed))
        {
            Arrange(game =>
                game.UnveilLogic.UnveilGroupCascading(fog.GetUnveilGroupFromEntity(placed), game.GetCurrentActionExecutionTime()));
        }

        yield return Until(() => Services.GameWorldReferenceService.TryGetWorldReference(placed, out var found) && found.IsViewLoaded);
        yield return Wait(1);
        yield return UntilMainHud();
        yield return LookAt(ObjectOf(placed).Transform.Position);
    }
}
