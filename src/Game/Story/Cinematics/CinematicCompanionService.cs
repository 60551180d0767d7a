/*
 * Keeps two flags for the harvest and the seed tool in the state of the service, where callers set
 * and read them. Nothing here changes them on its own.
 */
namespace Pallmere.Game.Story;

/// <summary>Remembers for tutorials which tool the player holds.</summary>
public interface ICinematicCompanionService : IBaseService
{
    void SetHarvestToolActive(bool isActive);
    bool GetHarvestToolIsActive();
    void SetSeedToolActive(bool isActive);
    bool GetSeedToolIsActive();
}

public sealed class CinematicCompanionServiceState : IServiceData
{
    public bool HarvestToolActive { get; set; }

    public bool SeedToolActive { get; set; }
}

/// <inheritdoc cref="ICinematicCompanionService"/>
public sealed class CinematicCompanionService : BaseService<CinematicCompanionServiceState>, ICinematicCompanionService
{
    /// <summary>
    /// The flags are independent: activating one tool doesn't clear the other, so the caller has to
    /// do that.
    /// </summary>
    public void SetHarvestToolActive(bool isActive) => State.HarvestToolActive = isActive;

    public bool GetHarvestToolIsActive() => State.HarvestToolActive;

    public void SetSeedToolActive(bool isActive) => State.SeedToolActive = isActive;

    public bool GetSeedToolIsActive() => State.SeedToolActive;
}
