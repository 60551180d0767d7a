/*
 * Connects attribute names in templates with code that changes the element: attributes get a text
 * value, switches get none. Register has to run before templates that use these names are built.
 */
namespace Pallmere.Game.Ui;

/// <summary>Attributes that the game adds to all elements of templates.</summary>
public static class GameAttributes
{
    public static void Register()
    {
        UiTemplates.AddAttribute("dock", static (element, text) => element.Add(HudSlot.Parse(text)));
        UiTemplates.AddAttribute("opens", static (element, view) => element.Add(new OpenUiCommandButton { View = UiViewTypes.Get(view) }));
        // The key is set before the component is added, because RegisterReference does nothing
        // while ZoneType is default. Enum.Parse is case-sensitive and throws for an unknown name.
        UiTemplates.AddAttribute(
            "pointer", static (element, key) => element.Add(new UiStaticReferenceComponent { ZoneType = Enum.Parse<Key>(key) }));
        UiTemplates.AddAttribute("whyNot", static (element, text) => element.Add(new RefusedButtonNotice { Text = text }));
        UiTemplates.AddSwitch("back", static element => element.Add(new BackKeyButton()));
        UiTemplates.AddSwitch("enter", static element => element.Add(new EnterKeyButton()));
        UiTemplates.AddSwitch("unrestricted", static element => element.Object.Tag = InputRestrictionService.NotInputRestrictedTag);
    }
}
