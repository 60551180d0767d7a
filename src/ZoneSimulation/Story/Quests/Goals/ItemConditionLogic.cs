/*
 * Supplies the item lookup and admin text for kinds whose record uses the same key as icon and as
 * counted type.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>A kind of goal that refers to one item.</summary>
public abstract class ItemConditionLogic<T>(IZoneLocator locator, IQuestConditionDesignAccess<T> gameDesign)
    : BaseConditionLogic<T>(locator, gameDesign), IQuestConditionTypeItem
    where T : struct, IQuestCondition
{
    public Key GetItem(EntityId conditionId) => ResolveType(conditionId);

    /// <summary>
    /// The item is looked up when the predicate runs, not when the filter is created.
    /// </summary>
    public Func<EntityId, bool> CreateFilter(Key resource) => conditionId => GetItem(conditionId) == resource;

    protected override Key TypeOf(T goal) => goal.Icon;

    protected override string GetAdminToolName(T goal) => goal.QuestDescription;
}
