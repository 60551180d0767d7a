namespace Pallmere.Content.People;

using static Palette;

/// <summary>The people who do business in Larkfield but don't live there.</summary>
public static class Travellers
{
    public static readonly PersonLook Pedlar = new("Pedlar", false, Wardrobe.Tan, Bark, HairStyles.Cap, Outfits.Waistcoat)
    {
        Clothes = new(Plum, Slate, Corn, Bark), Face = Wardrobe.FestiveFace,
    };

    public static readonly PersonLook Trader = new("Trader", false, Wardrobe.Dark, Coal, HairStyles.StrawHat, Outfits.Apron)
    {
        Clothes = new(Teal, Bark, Cream, Timber),
    };

    public static readonly PersonLook Inventor = new("Inventor", true, Wardrobe.Pale, Wardrobe.Silver, HairStyles.Curls, Outfits.Dungarees)
    {
        Clothes = new(Amber, Deep, Cream, Bark), OnHead = Accessories.Spectacles,
    };

    /// <summary>Adds a person at a position in a model, facing the farm's camera.</summary>
    public static SceneObject StandBy(SceneObject stand, PersonLook look, Vector3 place)
    {
        var person = Humans.Person(look);
        person.SetParent(stand, keepWorldPlacement: false);
        person.Transform.LocalPosition = place;
        person.Transform.LocalRotation = Rotation.Euler(0, 205, 0);
        return person;
    }
}
