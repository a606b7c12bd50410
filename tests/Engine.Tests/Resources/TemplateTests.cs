using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class TemplateTests : ContentTest
{
    public enum Size { Small, Large }

    [PartOfComponent]
    public class Price
    {
        public int Gold;
        public string Note = "";
    }

    public class Shelf : Component, IChecked
    {
        public SceneObject? back;
        public Shelf? second;
        public Transform[] places = [];
        public List<SceneObject> tabs = [];
        public Price price = new();
        public Dictionary<string, float> weights = [];
        public MessageCall? Closed { get; set; }
        public Color Tint { get; set; } = Color.White;
        public Size Size { get; set; }
        public Vector2 Margin { get; set; }
        public string? Label { get; set; } = "none";
        public SceneObject? cell;
        public Template? page;
        public string seenOnCreation = "";

        public void Check(Action<string, string> report)
        {
            if (Label == "torn")
                report(nameof(Label), "no label may be torn");
        }

        protected internal override void OnCreated() => seenOnCreation = $"{back?.Name} {Label} {Transform.LocalPosition.X}";
    }

    public class Till : Component
    {
        public int paid;

        [Message] void Pay(int gold) => paid += gold;
    }

    static SceneObject Create(string text)
    {
        Write("Screens/Shop.yaml", text);
        return Resources.Template("Screens/Shop")!.Create();
    }

    [Fact]
    public void Settings_of_every_type_are_applied_before_any_component_starts()
    {
        Write("Screens/Cell_4.15.yaml", "components: [Till]");
        var shop = Create("""
            position: [3, 4]
            rotation: [0, 90, 0]
            scale: 2
            layer: 8
            tag: shop
            components:
            - Shelf: {back: Tabs/Back, second: Tabs#2, places: [Tabs, .], tabs: [Tabs/Back], price: {gold: 7, note: "12"},
                weights: {Tin: 0.5}, tint: "FF000080", size: large, margin: [1, 2], label: ~,
                cell: {template: Screens/Cell_4.15}, page: Screens\Cell_4.15}
            children:
            - name: Tabs
              components: [Shelf, {Shelf: {label: second}}]
              children: [{name: Back, active: false}]
            """);
        var shelf = shop.GetComponent<Shelf>()!;
        var tabs = shop.Transform.Find("Tabs")!;
        Assert.Equal("Shop(Clone)", shop.Name);
        Assert.Equal((8, "shop", new Vector3(3, 4, 0), new Vector3(2)), (shop.Layer, shop.Tag, shop.Transform.LocalPosition, shop.Transform.LocalScale));
        Assert.Equal(90, shop.Transform.EulerAngles.Y, 0.01);
        Assert.Equal("Back  3", shelf.seenOnCreation);
        Assert.Equal("second", shelf.second!.Label);
        Assert.Equal([tabs, shop.Transform], shelf.places);
        Assert.Equal(["Back"], shelf.tabs.Select(tab => tab.Name));
        Assert.Equal((7, "12", 0.5f), (shelf.price.Gold, shelf.price.Note, shelf.weights["Tin"]));
        Assert.Equal((new Color(1, 0, 0, 128 / 255f), Size.Large, new Vector2(1, 2)), (shelf.Tint, shelf.Size, shelf.Margin));
        Assert.False(shelf.back!.ActiveSelf);
        Assert.NotNull(shelf.cell!.GetComponent<Till>());
        Assert.Equal("Cell_4.15(Clone)", shelf.cell.Copy().Name);
        Assert.Equal("Cell_4.15(Clone)", shelf.page!.Create().Name);
        Assert.Equal(2, SceneObject.FindAll<Till>(includeInactive: true).Count);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Instances_of_a_template_share_no_mutable_data()
    {
        var first = Create("components: [{Shelf: {price: {gold: 1}, tabs: [.], places: [.]}}]").GetComponent<Shelf>()!;
        var second = Resources.Template("Screens/Shop")!.Create().GetComponent<Shelf>()!;
        first.price.Gold = 5;
        first.tabs.Clear();
        Assert.Equal(1, second.price.Gold);
        Assert.Same(second.SceneObject, Assert.Single(second.tabs));
        Assert.Same(second.Transform, Assert.Single(second.places));
    }

    [Fact]
    public void Keys_beside_an_included_template_override_it()
    {
        Write("Parts/Button.yaml", """
            components: [{Shelf: {label: Buy, back: Icon}}]
            children: [{name: Icon, position: [1, 2, 3]}, {name: Price}, {name: Price}]
            """);
        var shop = Create("""
            components: [{Shelf: {back: Sell/Icon}}]
            children:
            - name: Sell
              template: Parts/Button
              components: [{Shelf: {label: Sell}}, Till]
              children: [{name: Icon, active: false}, {name: Badge}, {name: Price, tag: first}]
            - template: Parts/Button
            """);
        var (sell, plain) = (shop.Transform.GetChild(0), shop.Transform.GetChild(1));
        Assert.Equal(["Icon", "Price", "Price", "Badge"], Names(sell));
        Assert.Equal(["first", ""], [sell.GetChild(1).SceneObject.Tag, sell.GetChild(2).SceneObject.Tag]);
        Assert.Equal(("Sell", "Button"), (sell.Name, plain.Name));
        var shelf = sell.GetComponent<Shelf>()!;
        Assert.Equal(("Sell", sell.GetChild(0).SceneObject), (shelf.Label, shelf.back));
        Assert.Same(shelf.back, shop.GetComponent<Shelf>()!.back);
        Assert.Equal((new Vector3(1, 2, 3), false), (sell.GetChild(0).LocalPosition, shelf.back!.ActiveSelf));
        Assert.Equal("Buy", plain.GetComponent<Shelf>()!.Label);
        Assert.NotNull(sell.GetComponent<Till>());
        AssertNoFaults(Log.Errors);

        static IEnumerable<string> Names(Transform transform)
        {
            foreach (var child in transform)
                yield return child.Name;
        }
    }

    [Theory]
    [InlineData("components: [{Shelf: {lable: x}}]", "Shelf has no setting lable")]
    [InlineData("components: [{Shelf: {back: Tabs/Bakc}}]", "there is no object Tabs/Bakc below Shop")]
    [InlineData("components: [{Shelf: {second: Tabs}}]", "Tabs has no Shelf")]
    [InlineData("components: [{Shelf: {size: huge}}]", "this must be one of Small, Large, not \"huge\"")]
    [InlineData("components: [{Shelf: {tint: red}}]", "this must be a colour such as HiVis or \"D9F23A\", not \"red\"")]
    [InlineData("components: [{Shelf: {margin: [1, two]}}]", "this must be two numbers such as [1, 2], not [1, two]")]
    [InlineData("components: [{Shelf: {page: Screens/None}}]", "There is no resource Screens/None")]
    [InlineData("components: [{PictureWidget: {picture: Pictures/None}}]", "There is no resource Pictures/None")]
    [InlineData("components: [{Shelf: {price: {silver: 1}}}]", "Price has no setting silver")]
    [InlineData("components: [Shelv]", "there is no component Shelv")]
    [InlineData("components: [{Shelf: {closed: {target: Tabs, method: Pay}}}]", "Tabs has no [Message] method Pay")]
    [InlineData("components: [{Button: {click: OnClick}}]", "a click already calls OnClick on its own object")]
    [InlineData("components: [{Shelf: {closed: Pay, label: torn}}]", "no label may be torn")]
    [InlineData("components: [{Label: {textId: 7}}]", "there is no text 7")]
    [InlineData("components: [{Tag: {textId: 7}}]", "there is no text 7")]
    [InlineData("components: [{TagButton: {textId: 7}}]", "there is no text 7")]
    [InlineData("component: []", "objects have no key \"component\"")]
    [InlineData("template: Screens/Shop", "the template Screens/Shop cannot contain itself")]
    public void A_mistake_is_logged_with_its_line_and_the_rest_is_applied(string line, string error)
    {
        Language.TextLookup = static _ => null;
        var shop = Create($"tag: known\n{line}\nchildren: [{{name: Tabs}}]");
        Assert.Equal($"content/Screens/Shop.yaml:2: {error}", Assert.Single(Log.Errors));
        Assert.Equal(("known", 1), (shop.Tag, shop.Transform.ChildCount));
    }

    [Fact]
    public void Invalid_YAML_is_logged_with_its_line_and_creates_nothing()
    {
        Write("Broken.yaml", "name: Shop\nchildren: [{name: A}\ntag: x\n");
        Assert.Null(Resources.Template("Broken"));
        Assert.Null(Resources.Template("Broken"));
        Assert.StartsWith("content/Broken.yaml:", Assert.Single(Log.Errors));
    }

    [Fact]
    public void A_message_goes_to_the_nearest_ancestor_that_handles_it_or_to_its_named_target()
    {
        var shop = Create("""
            components: [Till]
            children:
            - {name: Middle, components: [{Shelf: {closed: {method: Pay, argument: 3}}}]}
            - {name: Other, components: [Till, {Shelf: {closed: {target: ., method: Pay, argument: "4"}}}]}
            - {name: Deaf, components: [{Shelf: {closed: {target: ~, method: Greet}}}]}
            """);
        bool[] isHandled = [.. shop.GetComponentsInChildren<Shelf>().Select(shelf => shelf.Closed!.Send(shelf))];
        Assert.Equal([true, true, false], isHandled);
        Assert.Equal(
        [
            "content/Screens/Shop.yaml:5: no component has a [Message] method Greet",
            "Shop(Clone)/Deaf Shelf calls \"Greet\", but no object has this method"
        ], Log.Errors);
        Assert.Equal([7, 0], shop.GetComponentsInChildren<Till>().Select(till => till.paid));
    }
}
