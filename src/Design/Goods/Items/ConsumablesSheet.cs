namespace Pallmere.Design;

/// <summary>Defines the items that shorten a wait or replace goods for a delivery.</summary>
internal sealed class ConsumablesSheet : ISheet
{
    public void Write()
    {
        Consumable(Fertilizer, value: 20, level: 2).In(Group.RareMaterials);
        Consumable(Hourglass, value: 40, level: 3).In(Group.RareMaterials);
        Consumable(DryIce, value: 60, level: 7);
        Consumable(Coupon, value: 100, level: 10);
        Consumable(Whistle, value: 120, level: 10);
    }

    private static KeyDraft Consumable(Key key, int value, int level) =>
        Item(key, ZoneArchetype.Consumable, Special).Worth(value).Level(level);
}
