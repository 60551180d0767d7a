namespace Pallmere.Engine.Scenes;

public static class TemplateExtensions
{
    /// <summary>
    /// Creates another object from the template of the object that has this component, and returns its component. Later changes to the
    /// original aren't copied.
    /// </summary>
    public static T Instantiate<T>(this T original, SceneObject? parent = null) where T : Component
    {
        var template = original.SceneObject.Template
            ?? throw new InvalidOperationException($"\"{original.SceneObject.Name}\" wasn't made by a template.");
        return template.Instantiate(parent).Get<T>()!;
    }
}
