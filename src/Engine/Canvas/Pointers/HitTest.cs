namespace Pallmere.Engine.Canvas.Pointers;

/// <summary>Finds the elements that are visible under a point.</summary>
public static class HitTest
{
    private static readonly List<SceneObject> First = [];

    /// <summary>Returns the topmost element that catches pointers. The point is in window pixels from the lower left corner.</summary>
    public static SceneObject? Find(Vector2 pixel)
    {
        First.Clear();
        Find(pixel, First, onlyFirst: true);
        return First.Count > 0 ? First[0] : null;
    }

    /// <summary>Appends all elements that catch pointers, the topmost first.</summary>
    public static void FindAll(Vector2 pixel, List<SceneObject> found) => Find(pixel, found, onlyFirst: false);

    private static void Find(Vector2 pixel, List<SceneObject> found, bool onlyFirst)
    {
        var sheets = UiCanvas.Sheets;
        for (var i = sheets.Count - 1; i >= 0; i--)
        {
            var search = new Search(sheets[i], pixel, found, onlyFirst);
            if (BlocksAbove(sheets[i]) && search.Visit(sheets[i].SceneObject, true))
                return;
        }
    }

    private static bool BlocksAbove(UiCanvas sheet)
    {
        for (var above = sheet.SceneObject.Parent; above != null; above = above.Parent)
        {
            if (above.Get<CanvasGroup>() is not { } group)
                continue;
            if (!group.BlocksRaycasts)
                return false;
            if (group.IgnoresParents)
                return true;
        }

        return true;
    }

    private readonly struct Search(UiCanvas sheet, Vector2 pixel, List<SceneObject> found, bool onlyFirst)
    {
        private readonly Matrix4x4 _toPixels = sheet.ToPixels;

        /// <summary>
        /// Visits later children first, because they lie in front, and children before their parent. Returns true when the search is over.
        /// </summary>
        public bool Visit(SceneObject subject, bool blocks)
        {
            if (!subject.IsActive || subject.Transform is not Rectangle element)
                return false;
            Graphic? target = null;
            var components = subject.ComponentList;
            for (var i = 0; i < components.Count; i++)
            {
                switch (components[i])
                {
                    case CanvasGroup group:
                        blocks = group.BlocksRaycasts && (blocks || group.IgnoresParents);
                        break;
                    case UiCanvas canvas when canvas != sheet && (!canvas.IsRunning || canvas.OverridesSorting):
                    case ClipArea { IsRunning: true } when !element.Rect.Contains(ToElement(element)):
                        return false;
                    case Graphic { IsRunning: true, RaycastTarget: true } graphic:
                        target = graphic;
                        break;
                }
            }

            for (var i = subject.ChildList.Count - 1; i >= 0; i--)
            {
                if (Visit(subject.ChildList[i], blocks))
                    return true;
            }

            if (!blocks || target == null || !target.IsHit(ToElement(element)))
                return false;
            found.Add(subject);
            return onlyFirst;
        }

        private Vector2 ToElement(Rectangle element) => CanvasSpace.ToElement(element.ToWorld * _toPixels, pixel);
    }
}
