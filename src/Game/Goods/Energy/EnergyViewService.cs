/*
 * Presents one kind of energy to the player, with the points that the current work is about to use
 * already taken off. StartService picks the provider from EnergyZoneType, and the other methods
 * read through it, so the service must be started first. ForeshadowEnergyConsumptionFor stores a
 * reservation in the state, GetEnergyDisplayed subtracts it, and RemoveEnergyForeshadowingFor
 * releases it.
 */
namespace Pallmere.Game.Goods;

public sealed class EnergyViewServiceState : IServiceData
{
    public int ReservedEnergy { get; set; }

    /// <summary>
    /// The owner of the reservation. EntityId.Invalid means that nobody holds one.
    /// </summary>
    public EntityId InteractedEntityId { get; set; }

    public IZoneEnergyProvider ZoneEnergyProvider { get; set; } = null!;
}

/// <inheritdoc cref="IEnergyViewService"/>
public sealed class EnergyViewService : BaseService<EnergyViewServiceState>, IRiftEnergyViewService, IMergeTwoEnergyViewService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    public Key EnergyZoneType { get; init; } = Key.Energy;

    private IZoneEnergyProvider Provider => State.ZoneEnergyProvider;

    public int GetCurrentEnergy() => Provider.GetCurrentEnergy(TimeService.GetDateTimeNow());

    public int GetEnergyDisplayed() => GetCurrentEnergy() - State.ReservedEnergy;

    /// <summary>
    /// Leaves the reservation out: with a maximum of 20, 15 points and 5 reserved, 5 are missing
    /// although 10 are displayed.
    /// </summary>
    public int GetMissingEnergy() => GetMaxEnergy() - GetCurrentEnergy();

    public int GetMaxEnergy() => Provider.GetCurrentMaxEnergy(TimeService.GetDateTimeNow());

    public void ForeshadowEnergyConsumptionFor(EntityId entity)
    {
        // A reservation that exists is kept, even if the same object asks again.
        if (entity == EntityId.Invalid || State.InteractedEntityId != EntityId.Invalid)
            return;
        State.InteractedEntityId = entity;
        // Capped at the energy at hand, so that the display doesn't drop below zero: with 3 points
        // and 5 needed, 3 are reserved and 0 shown.
        State.ReservedEnergy = Math.Min(GetCurrentEnergy(), GetRemainingEnergyInvestment(entity));
    }

    public void RemoveEnergyForeshadowingFor(EntityId entity)
    {
        // Only the owner can release the reservation, so a late call for another object changes
        // nothing.
        if (entity != State.InteractedEntityId)
            return;
        State.InteractedEntityId = EntityId.Invalid;
        State.ReservedEnergy = 0;
        // Published after the state is reset, so that listeners already read the full amount.
        MessageHub.Publish(new EnergyUpdatedEvent());
    }

    public int GetRemainingEnergyInvestment(EntityId entity) => Provider.GetRemainingEnergyInvestment(entity);

    public TimeSpan GetDurationToNextEnergyGeneration(DateTime atTime) => Provider.GetDurationToNextEnergyGeneration(atTime);

    public int GetEnergyFillDuration(DateTime atTime) => Provider.GetEnergyFillDuration(atTime);

    protected override void StartService() => State.ZoneEnergyProvider = EnergyZoneType switch
    {
        Key.Energy => InfoService.Player.Energy,
        Key.RiftEnergy => InfoService.Player.RiftEnergy,
        Key.MergeTwoEnergy => InfoService.Player.MergeTwoEnergy,
        _ => throw new ArgumentOutOfRangeException(nameof(EnergyZoneType), EnergyZoneType, "This is no energy."),
    };

    public readonly record struct EnergyUpdatedEvent : IMessage;
}
