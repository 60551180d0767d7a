/*
 * Drains a circle while a producer rests. Set stores the producer and draws at once, then each
 * Update recalculates the fill from the current time, and the overlay hides itself when no
 * cooldown is found.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows how long a producer still has to rest.</summary>
public sealed class MergeTwoBoardItemProducerTimerOverlayView : Component, IUpdate
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Image TimeCircleFill = null!;

    private EntityId _id;

    public void Set(EntityId id)
    {
        _id = id;
        Update();
    }

    public void Update()
    {
        var producers = InfoService.Player.MergeTwoProducerInfo;
        var now = TimeService.GetDateTimeNow();
        if (InfoService.Stage.ZoneType.TryGet(_id, out _) && producers.IsProducer(_id, out var config)
            && producers.IsOnCooldown(_id, now, out var finishTime, out _))
        {
            // The share of the rest that remains: 15 seconds left of a 60 second cooldown fill
            // 0.25.
            TimeCircleFill.FillAmount = (float)(finishTime - now).TotalSeconds / config.ProductionBatchCooldown;
        }
        else
        {
            SceneObject.ActiveSelf = false;
        }
    }
}
