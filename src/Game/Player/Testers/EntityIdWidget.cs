/*
 * Lets a tester pick an entity by its name from the entries of the data source, and returns the
 * whole selected entry, or null without one.
 */
namespace Pallmere.Game.Player;

public sealed class EntityIdWidget : AbstractCheatParameterWidget
{
    [UiRef] public Dropdown DropDown = null!;

    public sealed record EntityIdSelector(EntityId EntityId, string EntityName);

    private FilteredList<EntityIdSelector> Entities => field ??= new(DropDown);

    public override object? GetCheatParameterValue() => Entities.Selected;

    protected override void Fetch() => GetData<List<EntityIdSelector>>(entities => Entities.Show(entities, entity => entity.EntityName));
}
