namespace Pallmere.Game.Hud;

/// <summary>Makes goods fly from a place on the screen to their counter.</summary>
/// <param name="SpawnPosition">The start in pixels. Zero stands for the middle of the screen.</param>
public readonly record struct ResourcesDroppedEvent(
    Key ResourceType, int ItemAmount, Vector2 SpawnPosition = default, int ContributionAmount = int.MinValue,
    float StartDelayFactor = 1) : IMessage
{
    public ResourcesDroppedEvent(ZoneIntData goods, Vector2 spawnPosition = default, int contributionAmount = int.MinValue)
        : this(goods.ZoneType, goods.Value, spawnPosition, contributionAmount)
    {
    }

    /// <summary>The amount by which the counter rises. It is the number of items, unless another one was given.</summary>
    public int ContributionAmount { get; } = ContributionAmount == int.MinValue ? ItemAmount : ContributionAmount;
}

/// <summary>Published when one of the flying icons has landed.</summary>
public readonly record struct ResourceDropArrivedEvent(Key Resource, int Amount) : IMessage;
