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
            from typed in StorySaves.ReadGenerated<ZoneStageConfig>(DocumentNames.OfStageConfig(id)).ZoneTypeConfigs
            where typed.ZoneType == type
            select (id, typed.KeyId)).First();
        if (CurrentStage != stage)
            yield return Travel(stage);
        yield return Uncover(Visited = placed);
    }

    public IEnumerator Uncover(EntityId placed)
    {
        var fog = Services.ZoneInfoService.Stage.UnveilInfo;
        if (!fog.IsEntityUnveiled(placed))
            Arrange(game =>
                game.UnveilLogic.UnveilGroupCascading(fog.GetUnveilGroupFromEntity(placed), game.GetCurrentActionExecutionTime()));
        yield return Until(() => Services.GameWorldReferenceService.TryGetWorldReference(placed, out var found) && found.IsViewLoaded);
        yield return Wait(1);
        yield return UntilMainHud();
        yield return LookAt(ObjectOf(placed).Transform.Position);
    }
}
