/*
 * Picks the card template for a reward by its type, instantiates it under the given parent and
 * fills it before returning it. The overload for ZoneIntData only unpacks type and value, and the
 * other one makes the choice. Its branches end in the local function Make, so a new kind of card
 * needs a template, a view type and a branch ahead of the fallback.
 */
namespace Pallmere.Game.Goods;

/// <summary>Creates the card for a reward.</summary>
public interface IRewardViewFactoryService
{
    /// <param name="npcType">The character who gives the reward, and whose boosts can raise it.</param>
    RewardScreenItemView ProduceItemView(ZoneIntData reward, SceneObject parent, Key npcType, bool rewardAlreadyApplied);

    RewardScreenItemView ProduceItemView(Key reward, int amount, SceneObject parent, Key npcType, bool rewardAlreadyApplied);
}

/// <inheritdoc cref="IRewardViewFactoryService"/>
public sealed class RewardViewFactoryService : BaseService, IRewardViewFactoryService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    public required Template ItemRewardPrefab { get; init; }
    public required Template FragmentRewardPrefab { get; init; }
    public required Template BoostRewardPrefab { get; init; }
    public required Template NpcGachaBoostRewardPrefab { get; init; }

    public RewardScreenItemView ProduceItemView(ZoneIntData reward, SceneObject parent, Key npcType, bool rewardAlreadyApplied) =>
        ProduceItemView(reward.ZoneType, reward.Value, parent, npcType, rewardAlreadyApplied);

    public RewardScreenItemView ProduceItemView(Key reward, int amount, SceneObject parent, Key npcType, bool rewardAlreadyApplied)
    {
        var boosts = InfoService.Stage.Boost;
        // The first match wins, so a reward in both this group and the Booster group gets its card
        // here. Neither boost card receives the amount; they get the effect text instead.
        if (ZoneKeyLookUp.IsInGroup(reward, ZoneTypeNames.Group.NpcGachaBoost))
        {
            return Make<NpcGachaBoostRewardItemView>(
                NpcGachaBoostRewardPrefab, card => card.SetData(reward, boosts.GetBoostEffectText(reward), npcType));
        }

        if (ZoneKeyLookUp.IsInGroup(reward, ZoneTypeNames.Group.Booster))
            return Make<BoostRewardItemView>(BoostRewardPrefab, card => card.SetData(reward, boosts.GetBoostEffectText(reward), npcType));
        if (ZoneKeyLookUp.HasArchetypeType(reward, ZoneArchetype.FragmentType))
            return Make<FragmentRewardItemView>(FragmentRewardPrefab, card => card.SetData(reward, amount, rewardAlreadyApplied));
        // Whatever is left counts as a plain item. The percentage handed to its card is the one at
        // the moment of creation.
        var boostPercent = boosts.GetOrderRewardModifier(npcType, reward, TimeService.GetDateTimeNow());
        return Make<ItemRewardItemView>(ItemRewardPrefab, card => card.SetData(reward, amount, boostPercent, npcType));

        T Make<T>(Template template, Action<T> fill) where T : RewardScreenItemView
        {
            // The template must carry a T, or fill is called with null.
            var card = template.Instantiate(parent).Get<T>()!;
            fill(card);
            return card;
        }
    }
}
