namespace Pallmere.Game.Ui;

public static class UiHelperUtils
{
    /// <summary>Briefly enlarges an element, for example a counter that has risen.</summary>
    public static void PunchScaleFeedback(Transform transform, float force = 0.2f)
    {
        Tween.KillAll(transform.SceneObject);
        transform.LocalScale = Vector3.One;
        transform.PunchScale(new Vector3(force), 0.2f, 2, 0.2f).Play();
    }

    public static AssetCategory GetIconCategoryForType(Key reward) => AssetCategory.Icon;
}
