/*
 * Matches a campaign's components to the elements of a screen by id. LoadDataIntoScreenElements
 * picks the elements, Load passes each component to the element class made for its kind, and
 * Translate supplies the texts with their placeholders replaced.
 */
using Com.Tarvosk.Core.Frontend.Localization;

namespace Pallmere.Backend.Campaigns;

public interface IPlaceHolderReplaceService
{
    /// <param name="placeHolder">The name of the placeholder, without its braces.</param>
    string ReplacePlaceHolder(string placeHolder);
}

/// <summary>Fills the elements of a prepared screen with the content of a campaign.</summary>
public sealed class ScreenElementLoader(ICallToActionHandler ctaHandler, IPlaceHolderReplaceService? replaceService)
{
    /// <summary>Fills the elements. An optional one stays hidden unless the campaign has a component for it.</summary>
    public void LoadDataIntoScreenElements(IReadOnlyList<CRMScreenElementBase> elements, ScreenVO data, Locale language)
    {
        // Comes first, because Load shows the matched elements again. It also hides what an
        // earlier campaign has left visible.
        foreach (var element in elements.Where(element => element.Optional))
            element.SceneObject.ActiveSelf = false;
        // Several elements can share an id and are then all filled. An id that no element has
        // gives an empty group, not an exception.
        var elementsById = elements.ToLookup(element => element.CrmId);
        foreach (var component in (data.Components ?? []).OfType<ScreenComponentVOWrapper>())
        {
            foreach (var element in elementsById[component.GetId()])
                Load(element, component, data, language);
        }
    }

    /// <summary>
    /// An element of the wrong class gives a warning and null, so its loading is skipped and the
    /// others go on.
    /// </summary>
    private static T? As<T>(CRMScreenElementBase element, string kind)
        where T : CRMScreenElementBase
    {
        if (element is not T)
        {
            CoreLogger.Warning(
                CrmLogger.Crm_Service, $"Element with name {element.SceneObject.Name} was expected to be {kind} - but its not");
        }

        return element as T;
    }

    private void Load(CRMScreenElementBase element, ScreenComponentVOWrapper component, ScreenVO screen, Locale language)
    {
        element.SceneObject.ActiveSelf = true;
        if (component.Enum is { } choice)
            As<CrmScreenEnumElement>(element, "an Enum")?.LoadData(choice);
        if (component.Button is { } button)
        {
            // The action runs at the click, with the target id and call to action of the screen
            // loaded here.
            As<CrmScreenButtonElement>(element, "a Button")?.LoadData(
                Translate(screen, language, button.ButtonTitle?.TranslationId), () =>
                    ctaHandler.ExecuteAction(screen.TargetId, button.CTA));
        }

        if (component.Image is { } image)
            As<CrmScreenImageElement>(element, "an Image")?.LoadData(image);
        if (component.Offer is { } offer)
            As<CrmScreenOfferElement>(element, "an Offer")?.LoadData(offer);
        if (component.Text is { } text)
            As<CrmScreenTextElement>(element, "an Text")?.LoadData(Translate(screen, language, text.TranslationId));
    }

    private string Translate(ScreenVO screen, Locale language, string? translationId)
    {
        // If the language, the id or the text is missing, the id and language are shown instead:
        // "title" in en_US gives "title_en_US". A null id is looked up as an empty one, because a
        // dictionary throws on a null key.
        if (screen.Translations?.GetValueOrDefault($"{language}")?.GetValueOrDefault(translationId ?? "") is not { } text)
            return $"{translationId}_{language}";
        // For "Hi {name}" the service is asked for "name". Without a service the braces stay in
        // the text.
        return replaceService == null ? text : PlaceHolderFinder.ReplaceAllPlaceHoldersInText(text, replaceService.ReplacePlaceHolder);
    }
}
