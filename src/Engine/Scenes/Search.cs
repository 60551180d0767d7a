namespace Pallmere.Engine.Scenes;

/// <summary>Finds components by type, on an object, below it and above it. The type may be an interface.</summary>
public static class Search
{
    extension(SceneObject subject)
    {
        public T? Get<T>() where T : class
        {
            foreach (var component in subject.ComponentList)
            {
                if (component is T found)
                    return found;
            }

            return null;
        }

        /// <summary>Fills the list with all components of the type on this object alone, after clearing it.</summary>
        public void Get<T>(List<T> found) where T : class
        {
            found.Clear();
            foreach (var component in subject.ComponentList)
            {
                if (component is T match)
                    found.Add(match);
            }
        }

        public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class => (component = subject.Get<T>()) != null;

        /// <summary>The first component of the type on this object or below it.</summary>
        public T? GetInChildren<T>(bool includeInactive = false) where T : class
        {
            if (!includeInactive && !subject.IsActive)
                return null;
            if (subject.Get<T>() is { } own)
                return own;
            foreach (var child in subject.ChildList)
            {
                if (child.GetInChildren<T>(includeInactive) is { } found)
                    return found;
            }

            return null;
        }

        public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
        {
            var found = new List<T>();
            subject.GetAllInChildren(found, includeInactive);
            return found;
        }

        /// <summary>Appends all components of the type on this object and below it to the list.</summary>
        public void GetAllInChildren<T>(List<T> found, bool includeInactive = false) where T : class
        {
            if (!includeInactive && !subject.IsActive)
                return;
            foreach (var component in subject.ComponentList)
            {
                if (component is T match)
                    found.Add(match);
            }

            foreach (var child in subject.ChildList)
                child.GetAllInChildren(found, includeInactive);
        }

        /// <summary>The nearest component of the type on this object or above it.</summary>
        public T? GetInParents<T>() where T : class
        {
            for (var current = subject; current != null; current = current.Parent)
            {
                if (current.Get<T>() is { } found)
                    return found;
            }

            return null;
        }

        /// <summary>The first object with this name below this one, active or not.</summary>
        public SceneObject? Find(string name)
        {
            foreach (var child in subject.ChildList)
            {
                if (child.Name == name)
                    return child;
                if (child.Find(name) is { } found)
                    return found;
            }

            return null;
        }
    }
}
