using Pallmere.Content.Startup;
using Pallmere.Design;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    /// <summary>The object that <see cref="Visit"/> has found.</summary>
    public EntityId Visited { get; private set; }

    /// <summary>Travels to the first object of a type on other stages than the farm, removes the fog from it and looks at it.</summary>
    public IEnumerator Visit(Key type)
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

    /// <summary>Moves the farmer directly to an object, so that she doesn't have to find a way through the fog.</summary>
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

    /// <summary>Reads, claims and confirms everything that appears by itself in the next seconds.</summary>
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

    /// <summary>Returns a pixel that shows the fog nearest to a position.</summary>
    public Vector2 FogNear(Vector3 place)
    {
        var location = Services.ZoneInfoService.Stage.Location;
        var fog = Services.ZoneInfoService.Stage.UnveilInfo;
        var stage = Services.ZoneInfoService.GameDesign.StageConfigs.Get(CurrentStage);
        return (from cell in Enumerable.Range(0, stage.Width * stage.Height)
                let at = new Cell(cell % stage.Width, cell / stage.Width)
                where !fog.IsCellUnveiled(CurrentStage, at)
                let ground = location.GetWorldPositionFromCell(CurrentStage, at.X, at.Y).ToVector3()
                orderby Vector3.DistanceSquared(ground, place)
                let pixel = PlaceOf(ground)
                where fog.GetUnveilGroup(CurrentStage, at).IsValid && new Rect(Vector2.Zero, Window.Size).Contains(pixel)
                    && HitTest.Find(pixel)?.GetInParents<PlayerControlsHudView>() != null
                    && !Services.RayCastService.RayCastNearestHit(pixel, Services.RayCastService.ClickableLayerMask, out _)
                select pixel).First();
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
