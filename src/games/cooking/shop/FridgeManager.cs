using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Shop;

/// <summary>
/// The kids' shop. Children come by and point at what they want: something new, which the child makes in a kitchen, or something
/// out of the fridge, where all that was made stands as it was made. Whoever gets it takes a bite and says thanks.
/// </summary>
public sealed class FridgeManager : Component
{
    /// <summary>The place in the fridge that the waiting customer has asked for, counted from 1.</summary>
    private const string Request = "FridgeRequest";

    /// <summary>The kitchens, by the numbers of the kinds.</summary>
    [NotInBundles]
    public List<string> sceneName = ["CakeGame", "IcecreamGame", "JuiceGame"];

    /// <summary>The six places of the fridge.</summary>
    public List<ProductDragger> fridge = [];

    public Customers customers = null!;

    /// <summary>Takes what the customer has asked for.</summary>
    public DropPlace hand = null!;

    /// <summary>What a customer wants, in a bubble; the sign on it says that it has to be made.</summary>
    public SceneObject _cloud = null!;
    public ProductView wish = null!;
    public SceneObject make = null!;

    public Zumi zumi = null!;

    /// <summary>The first bites.</summary>
    public ProductView plate = null!;
    public ParticleSystem? crumbs;
    public ParticleSystem? ps;

    public SoundClip? welcome;
    public SoundClip? fridgeVoice;
    public SoundClip? go;
    public SoundClip? bye;

    /// <summary>By kind, two for each.</summary>
    public SoundClip[] orders = [];

    /// <summary>By kind.</summary>
    public SoundClip[] requests = [];
    public SoundClip[] thanks = [];
    public SoundClip? sale;

    private HandTutorial? hint;
    private bool isLeaving;

    /// <summary>The customer wants something out of the fridge.</summary>
    [NotInScene]
    public bool randOrder { get; private set; }

    /// <summary>The kind that is in the bubble: 0 cake, 1 ice-cream, 2 juice.</summary>
    [NotInScene]
    public int sceneIndex { get; private set; }

    /// <summary>Somebody stands there and has said what it wants.</summary>
    [NotInScene]
    public bool IsAsking => _cloud.IsActive;

    private Person Customer => customers.Latest!;

    /// <summary>For a touch on the bubble: off to the kitchen; where the fridge has it, the hand shows that.</summary>
    public void ChangeScene()
    {
        if (!randOrder && IsAsking && !isLeaving && PlayTime.MayBegin())
        {
            isLeaving = true;
            hint?.PauseTutorial();
            zumi.Say(go);
            zumi.Cheer();
            _cloud.PunchScale(0.1f, 0.5f, 3);
            ReturnProtocol.SaveCurrentScene();
            CallLater(() => Scenes.Load(sceneName[sceneIndex]), (go?.Length ?? 1) + 0.1f);
        }
        else if (randOrder)
        {
            hint?.SetTutorial("drag");
        }
    }

    /// <summary>For a touch on the kiosk's horn: who waits waves back, and the next one hurries.</summary>
    public void Horn()
    {
        Find.Named<AudioSource>("Horn")!.Play();
        customers.Call();
        if (IsAsking)
        {
            Customer.Wave();
        }
    }

    /// <summary>The customer has it in its hand, and it was the right one.</summary>
    internal void ProductChecked(ProductDragger sold)
    {
        var product = sold.Product!;
        Fridge.DeleteProduct(sold.spot);
        sold.Show(null);
        Store.Delete(Request);
        Run(ProductSold(product, sold.Position));
    }

    protected override void OnStart()
    {
        hint = HandTutorial.Here;
        _cloud.ActiveSelf = false;
        hand.Enabled = false;
        hand.Refused += _ => Decline();
        foreach (var place in fridge)
        {
            place.Show(Fridge.At(place.spot));
        }
        var isFirstVisit = Store.Int("IcecreamDialog1") == 0;
        if (isFirstVisit)
        {
            Store.Set("IcecreamDialog1", 1);
            zumi.Say(welcome);
            zumi.Wave();
        }
        if (CustomerOrder.IsServed)
        {
            customers.Place();
            if (CustomerOrder.KnowsFridge || Fridge.Filled.All(slot => Fridge.At(slot) != CustomerOrder.Sold))
            {
                Run(ProductSold(CustomerOrder.Sold, zumi.Position + new Vector2(0, 2)));
            }
            else
            {
                CustomerOrder.IsServed = false;
                RandomObjectFromFridge(Fridge.Filled[^1]);
            }
        }
        else if (CustomerOrder.IsSomebodyWaiting)
        {
            customers.Place();
            Ask();
        }
        else
        {
            Run(Welcome(isFirstVisit ? 1.5f : 0.3f));
        }
    }

    /// <summary>Not this one: the customer shakes itself and points at the bubble.</summary>
    private void Decline()
    {
        Customer.Object.Refuse();
        Customer.Point(_cloud);
    }

    private IEnumerator<Wait> Welcome(float pause)
    {
        yield return Run(customers.Arrive(pause));
        CustomerOrder.IsSomebodyWaiting = true;
        yield return Wait.Seconds(0.5f);
        yield return Wait.Until(() => Sounds.Said is null, 6, "the end of Zumi's welcome");
        Ask();
    }

    /// <summary>Something new, or something that is there: in turn, as long as the fridge leaves a choice.</summary>
    private void Ask()
    {
        var filled = Fridge.Filled;
        if (filled.Contains(Store.Int(Request) - 1))
        {
            RandomObjectFromFridge(Store.Int(Request) - 1);
        }
        else if (filled.Count == Fridge.Slots || (filled.Count > 0 && Deck.Draw("Shop.ask", 2) == 1))
        {
            RandomObjectFromFridge(filled[Deck.Draw("Shop.slot", filled.Count)]);
        }
        else
        {
            Order();
        }
    }

    private void Order()
    {
        randOrder = false;
        if (CustomerOrder.Pending is null)
        {
            CustomerOrder.Place(CustomerOrder.Draw(Product.Kinds[Deck.Draw("Shop.kind", Product.Kinds.Count, kind => Scenes.CanLoad(sceneName[kind]))]));
        }
        var order = CustomerOrder.Pending!;
        Wish(order);
        Customer.Say(orders[sceneIndex * 2 + Deck.Draw("Shop.words", 2)]);
        Customer.Point(_cloud);
        hint?.Show(_cloud);
    }

    private void RandomObjectFromFridge(int slot)
    {
        randOrder = true;
        var product = Fridge.At(slot)!;
        Store.Set(Request, slot + 1);
        Wish(product);
        foreach (var place in fridge)
        {
            place.IsWanted = place.Product?.LooksLike(product) == true;
        }
        hand.Enabled = true;
        hand.room = 1;
        Customer.Say(requests[sceneIndex]);
        Customer.Point(fridge[slot].Object);
        if (!CustomerOrder.KnowsFridge)
        {
            CustomerOrder.KnowsFridge = true;
            GameSounds.Narrator.SayWhenQuiet(fridgeVoice, () => !IsAsking);
        }
        hint?.ResetValues();
        hint?.GetObject(fridge[slot].view.Object, hand.Object);
        hint?.SetTutorial("drag");
    }

    private void Wish(Product product)
    {
        sceneIndex = Product.Kinds.ToList().IndexOf(product.Kind);
        wish.Show(product);
        // An ice-cream is the tallest, with its umbrella.
        var (size, height) = product.Kind switch
        {
            Product.Icecream => (0.7f, -0.06f),
            Product.Juice => (0.84f, 0),
            _ => (0.96f, 0.2f),
        };
        wish.Object.LocalScale = new Vector2(size);
        wish.LocalPosition = new Vector2(0, height);
        make.ActiveSelf = !randOrder;
        _cloud.ActiveSelf = true;
        _cloud.ScaleTo(1, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    /// <summary>A bite, thanks, and the next one.</summary>
    /// <param name="product">What the customer gets.</param>
    /// <param name="place">Where it comes from.</param>
    private IEnumerator<Wait> ProductSold(Product? product, Vector2 place)
    {
        hint?.PauseTutorial();
        hand.Enabled = false;
        _cloud.ActiveSelf = false;
        randOrder = false;
        // Whoever leaves while it eats doesn't find it asking again.
        CustomerOrder.IsSomebodyWaiting = false;
        GameSounds.Effects?.PlayOneShot(sale);
        var who = Customer;
        if (product is not null)
        {
            yield return Run(Taste(product, place, who));
        }
        ps?.Play();
        who.Cheer();
        who.Say(Deck.Draw(thanks));
        CustomerOrder.IsServed = false;
        yield return Wait.Seconds(2.2f);
        zumi.Wave();
        GameSounds.Narrator.SayWhenQuiet(bye, () => IsAsking);
        Run(Welcome(2.2f));
        yield return Run(customers.Go(who));
    }

    private IEnumerator<Wait> Taste(Product product, Vector2 place, Person who)
    {
        plate.Object.ActiveSelf = true;
        plate.Show(product);
        plate.Position = place;
        plate.Object.LocalScale = new Vector2(0.62f);
        yield return plate.Object.JumpTo(who.Position + new Vector2(-1.45f, 2.2f), 0.8f, 0.4f).Ease(Ease.InOutSine);
        who.LookAt(plate.Position, 3);
        yield return Run(plate.BeEaten(() =>
        {
            who.Do("Nod");
            if (plate.Juice is null)
            {
                crumbs?.Position = plate.Position;
                crumbs?.Play();
            }
        }));
        yield return plate.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack);
        plate.Object.ActiveSelf = false;
    }
}
