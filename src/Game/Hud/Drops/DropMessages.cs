namespace Pallmere.Game.Hud;

/// <summary>Lets goods fly from a place on the screen to their counter.</summary>
/// <param name="SpawnPosition">Pixels; zero is the screen's middle.</param>
public readonly record struct ResourcesDroppedEvent(
    Key ResourceType, int ItemAmount, Vector2 SpawnPosition = default, int ContributionAmount = int.MinValue,
    float StartDelayFactor = 1) : IMessage
{
    public ResourcesDroppedEvent(ZoneIntData goods, Vector2 spawnPosition = default, int contributionAmount = int.MinValue)
        : this(goods.ZoneType, goods.Value, spawnPosition, contributionAmount)
    {
    }

    /// <summary>What the drop stands for: the amount of its items, unless another was given.</summary>
    public int ContributionAmount { get; } = ContributionAmount == int.MinValue ? ItemAmount : ContributionAmount;
}

/// <summary>One icon has landed.</summary>
public readonly record struct ResourceDropArrivedEvent(Key Resource, int Amount) : IMessage;
