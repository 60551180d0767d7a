namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    /// <summary>Clears the nearest obstacles until the condition is met or none are left.</summary>
    public IEnumerator ClearUntil(Func<bool> isEnough)
    {
        while (!isEnough() && NearestOf(ZoneArchetype.Collectable) is [var nearest, ..])
        {
            yield return Clear(nearest);
            yield return Until(() => !Entities.Contains(nearest) && IsFarmerIdle);
            yield return Wait(1);
            if (!IsInMainHud)
                yield return Settle();
        }
    }

    /// <summary>Builds all steps of a site with the player's own materials.</summary>
    public IEnumerator BuildSite(EntityId site)
    {
        while (Services.ZoneInfoService.Stage.Construction.IsUnderConstruction(site))
        {
            if (!IsOpen<BuildingStagesScreen>())
                yield return Click(site);
            yield return UntilOpen<BuildingStagesScreen>();
            yield return Wait(1);
            yield return Click(Screen<BuildingStagesScreen>().Card.CompleteStageButton);
            yield return Settle();
        }
    }
}
