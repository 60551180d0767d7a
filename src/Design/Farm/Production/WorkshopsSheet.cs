namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Bread = NewKey();
}

internal sealed class WorkshopsSheet : ISheet
{
    public void Write()
    {
        Workshop(Bakery, size: (8, 7), price: 240, level: 4, slots: (2, 5));
        Recipe(Bread, at: Bakery, seconds: 60, 3 * Wheat).Level(4).Worth(10);
    }
}
