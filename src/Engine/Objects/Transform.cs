using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Position, rotation and scale of a scene object. They are in world space, or relative to the parent if the name begins
/// with "Local". Left-handed: x right, y up, z forward. Euler angles are in degrees, applied about z, then x, then y.
/// </summary>
public sealed class Transform : Component
{
    readonly List<Transform> children = [];
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    Quaternion worldRotation = Quaternion.Identity;
    bool isStale;

    [Runtime] public Transform? Parent { get; private set; }

    /// <summary>
    /// Increases when the world matrix changes. Code that caches something derived from the matrix compares this number.
    /// </summary>
    public int Version { get; private set; }

    public int ChildCount => children.Count;

    /// <summary>
    /// Position relative to the parent: in metres, or in units of the virtual screen below a <see cref="UiRoot"/>.
    /// </summary>
    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            // Tables may contain an all-zero rotation, which would break the matrix. It counts as no rotation.
            var rotation = value.LengthSquared() < 1e-12f ? Quaternion.Identity : Quaternion.Normalize(value);
            if (localRotation == rotation)
                return;
            localRotation = rotation;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            MarkStale();
        }
    }

    /// <summary>Rotation relative to the parent: three angles in degrees, each from 0 up to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => Angles.ToEuler(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Matrix4x4 World
    {
        get
        {
            if (isStale)
                UpdateMatrix();
            return world;
        }
    }

    /// <summary>Position in world space, in metres.</summary>
    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (isStale)
                UpdateMatrix();
            return worldRotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>Rotation in world space: three angles in degrees, each from 0 up to 360.</summary>
    public Vector3 EulerAngles
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>Scale in the world. Exact unless a parent is both rotated and scaled non-uniformly.</summary>
    public Vector3 LossyScale
    {
        get
        {
            var matrix = World;
            var scale = new Vector3(
                new Vector3(matrix.M11, matrix.M12, matrix.M13).Length(),
                new Vector3(matrix.M21, matrix.M22, matrix.M23).Length(),
                new Vector3(matrix.M31, matrix.M32, matrix.M33).Length());
            return matrix.GetDeterminant() < 0 ? scale with { X = -scale.X } : scale;
        }
    }

    /// <summary>
    /// Direction of the z axis in world space, with length 1. Setting it rotates the object, which stays as upright as
    /// possible.
    /// </summary>
    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angles.LookRotation(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    internal IReadOnlyList<Transform> Children => children;

    public Transform GetChild(int index) => children[index];

    public void DestroyChildren()
    {
        while (children.Count > 0)
            children[0].SceneObject.DestroyNow();
    }

    public List<Transform>.Enumerator GetEnumerator() => children.GetEnumerator();

    [Runtime]
    public int SiblingIndex
    {
        get => Parent is null ? 0 : Parent.children.IndexOf(this);
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, World);

    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(worldPoint, inverse) : Vector3.Zero;

    public Vector3 DirectionToWorld(Vector3 localDirection) => Vector3.Transform(localDirection, Rotation);

    /// <summary>Sets position and rotation in world space.</summary>
    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Rotation = rotation;
        Position = position;
    }

    public void SetLocal(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        LocalPosition = position;
        LocalRotation = rotation;
        LocalScale = scale;
    }

    /// <summary>
    /// Sets position and rotation relative to the parent with a single update, for
    /// the many bones that clips move each frame.
    /// </summary>
    internal void SetLocal(Vector3 position, Quaternion rotation)
    {
        if (localPosition == position && localRotation == rotation)
            return;
        (localPosition, localRotation) = (position, rotation);
        MarkStale();
    }

    public void LookAt(Vector3 worldPoint) => Forward = worldPoint - Position;

    /// <summary>Moves the object below another one, or to the root. Keeps either its world pose or its local pose.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        parent = parent.OrNull();
        if (ReferenceEquals(parent, Parent))
            return;
        for (var ancestor = parent; ancestor is not null; ancestor = ancestor.Parent)
            if (ReferenceEquals(ancestor, this))
                throw new InvalidOperationException($"{SceneObject} cannot be a child of itself or of its children.");

        var (position, rotation, scale) = keepWorld ? (Position, Rotation, LossyScale) : default;
        if (Parent is null)
            Engine.World.Current.Roots.Remove(SceneObject);
        else
            Parent.children.Remove(this);
        Parent = parent;
        if (parent is null)
            Engine.World.Current.Roots.Add(SceneObject);
        else
            parent.children.Add(this);
        MarkStale();
        if (keepWorld)
        {
            Rotation = rotation;
            Position = position;
            LocalScale = parent is null ? scale : Divide(scale, parent.LossyScale);
        }
        WidgetLayout.Invalidate();
        SceneObject.UpdateActiveState();
    }

    /// <summary>
    /// Finds the object at a path below this one, such as "Tabs/Main", inactive ones included. Also finds a figure's bones,
    /// most of which become objects only when they are looked up.
    /// </summary>
    public Transform? Find(string path)
    {
        var found = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(range);
            var next = found.FindChild(name) ?? found.MakeLazyChild(name);
            if (next is null)
                return null;
            found = next;
        }
        return found;
    }

    /// <summary>Adds a newly created object to its first parent.</summary>
    internal void AddNewChild(Transform child)
    {
        child.Parent = this;
        children.Add(child);
        child.MarkStale();
    }

    /// <summary>The object of this name directly below this one, if it has been made.</summary>
    internal Transform? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.SceneObject.Name))
                return child;
        return null;
    }

    Transform? MakeLazyChild(ReadOnlySpan<char> name)
    {
        for (var current = this; current is not null; current = current.Parent)
            if (current.SceneObject.GetComponent<ILazyChildren>() is { } lazyChildren)
                return lazyChildren.MakeLazyChild(this, name);
        return null;
    }

    internal void Detach()
    {
        if (Parent is null)
            Engine.World.Current.Roots.Remove(SceneObject);
        else
            Parent.children.Remove(this);
        Parent = null;
    }

    static Vector3 Divide(Vector3 scale, Vector3 divisor) => new(
        divisor.X == 0 ? scale.X : scale.X / divisor.X, divisor.Y == 0 ? scale.Y : scale.Y / divisor.Y, divisor.Z == 0 ? scale.Z : scale.Z / divisor.Z);

    void MarkStale()
    {
        Version++;
        if (isStale)
            return;                                 // all below are stale already
        isStale = true;
        foreach (var child in children)
            child.MarkStale();
    }

    void UpdateMatrix()
    {
        world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        world.Translation = localPosition;
        worldRotation = localRotation;
        if (Parent is not null)
        {
            world *= Parent.World;
            worldRotation = Parent.Rotation * localRotation;
        }
        isStale = false;
    }
}
